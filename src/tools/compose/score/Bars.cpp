#include "tools/compose/score/Bars.h"

#include "core/Strings.h"

namespace Compose {
namespace {

// A bar consists of places, which share its time evenly. Each place is a note or a rest, such as "5", "~5", "b3'" or
// ".", or a bracket with several notes. Returns the length of the first place in `text`, in characters.
std::size_t LengthOfPlace(std::string_view text)
{
    std::size_t length = text.find_first_not_of("~^b#");
    int depth = 0;
    do {
        if (length >= text.size())
            throw std::runtime_error(
                fmt::format("\"{}\" is incomplete: a bracket is not closed, or a note is missing", text));
        const char character = text[length++];
        depth += (character == '[' || character == '(') - (character == ']' || character == ')');
    } while (depth > 0);
    return std::min(text.find_first_not_of("',!", length), text.size());
}

std::vector<std::string_view> PlacesIn(std::string_view text)
{
    std::vector<std::string_view> places;
    for (text = Trim(text); !text.empty(); text = Trim(text.substr(places.back().size())))
        places.push_back(text.substr(0, LengthOfPlace(text)));
    return places;
}

void ShareAmong(const std::vector<std::string_view>& places, double beat, double length,
                const std::function<void(std::string_view, double, double)>& take)
{
    for (const std::string_view place : places) {
        const double share = length / places.size();
        if (place.starts_with('['))
            ShareAmong(PlacesIn(place.substr(1, place.rfind(']') - 1)), beat, share, take);
        else
            take(place, beat, share);
        beat += share;
    }
}

} // namespace

void ReadBars(std::string_view line, Words& bars)
{
    const Words pieces = Split(line, '|');
    if (pieces.size() < 3 || !pieces.back().empty())
        throw std::runtime_error("bars must begin and end with |");
    for (const std::string& piece : std::span(pieces).subspan(1, pieces.size() - 2)) {
        const bool repeats = Trim(piece) == "%";
        if (repeats && bars.empty())
            throw std::runtime_error("% repeats the bar before it, but there is none");
        bars.push_back(repeats ? bars.back() : piece);
    }
}

void ForEachMark(std::string_view bar, double beat, int meter,
                 const std::function<void(std::string_view, double, double)>& take)
{
    // The numbers of marks that a bar may have. Other numbers are refused as typing errors. With one mark too many or
    // too few, all marks of the bar would be in the wrong place.
    static const std::set<std::size_t> evenCounts{0, 1, 2, 3, 4, 6, 8, 9, 12, 16, 24, 32};
    const std::vector<std::string_view> places = PlacesIn(bar);
    if (!evenCounts.contains(places.size()))
        throw std::runtime_error(fmt::format(
            "the bar |{}| is divided into {} parts; use 1, 2, 3, 4, 6, 8, 9, 12, 16, 24 or 32", bar, places.size()));
    ShareAmong(places, beat, meter, take);
}

bool TakePrefix(std::string_view& mark, char prefix)
{
    const bool isThere = mark.starts_with(prefix);
    mark.remove_prefix(isThere);
    return isThere;
}

} // namespace Compose
