#include "engine/puppet/PuppetData.h"

#include <fmt/core.h>

#include <algorithm>
#include <charconv>
#include <cmath>
#include <map>
#include <stdexcept>

namespace Engine {
namespace {

constexpr int MostCells = 200;
constexpr std::size_t MostAxes = 3;
constexpr float MostSwingsPerSecond = 8;

void Require(bool holds, const char* complaint)
{
    if (!holds)
        throw std::runtime_error(complaint);
}

// Reads a puppet's file line by line. The first word of a line decides which method reads the rest of it.
class PuppetReader {
public:
    void ReadLine(std::string_view line)
    {
        static const std::map<std::string_view, void (PuppetReader::*)()> readers{
            {"origin", &PuppetReader::ReadOrigin}, {"light", &PuppetReader::ReadLight},
            {"value", &PuppetReader::ReadValue},   {"joint", &PuppetReader::ReadJoint},
            {"part", &PuppetReader::ReadPart},     {"points", &PuppetReader::ReadPoints},
            {"clip", &PuppetReader::ReadClip},     {"fade", &PuppetReader::ReadFade},
            {"hold", &PuppetReader::ReadHold},     {"move", &PuppetReader::ReadMove},
            {"shape", &PuppetReader::ReadShape},   {"motion", &PuppetReader::ReadMotion},
            {"curve", &PuppetReader::ReadCurve},   {"expression", &PuppetReader::ReadExpression},
            {"sway", &PuppetReader::ReadSway},     {"gaze", &PuppetReader::ReadGaze},
            {"blink", &PuppetReader::ReadBlink},   {"speech", &PuppetReader::ReadSpeech},
            {"follow", &PuppetReader::ReadFollow}, {"end", &PuppetReader::ReadEnd},
        };

        _rest = line;
        if (!HasMore())
            return;
        const auto reader = readers.find(Word());
        Require(reader != readers.end(), "unknown kind of line");
        Require(_missingShapes == 0 || reader->first == "shape", "the move before this line needs more shapes");
        (this->*reader->second)();
        Require(!HasMore(), "this line has too many words");
    }

    PuppetData Finish()
    {
        Require(_hasEnded && _missingShapes == 0, "the end of the file is missing");
        return std::move(_data);
    }

private:
    bool HasMore()
    {
        _rest.remove_prefix(std::min(_rest.find_first_not_of(" \r"), _rest.size()));
        return !_rest.empty();
    }

    std::string_view Word()
    {
        Require(HasMore(), "this line has too few words");
        const std::string_view word = _rest.substr(0, _rest.find_first_of(" \r"));
        _rest.remove_prefix(word.size());
        return word;
    }

    template <class T = float> T Number()
    {
        const std::string_view word = Word();
        T number{};
        const auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), number);
        Require(error == std::errc{} && end == word.data() + word.size() && std::isfinite(double(number)),
                "not a number");
        return number;
    }

    float Positive()
    {
        const float number = Number();
        Require(number > 0, "this number must be above 0");
        return number;
    }

    Vector2 Pair() { return {Number(), Number()}; }
    Box Area() { return {Number(), Number(), Positive(), Positive()}; }

    template <class Named> std::size_t IndexIn(const std::vector<Named>& list)
    {
        const std::string_view name = Word();
        const auto found = std::ranges::find(list, name, &Named::name);
        if (found == list.end())
            throw std::runtime_error(fmt::format("no line before this one defines {}", name));
        return std::size_t(found - list.begin());
    }

    std::size_t ValueIndex() { return IndexIn(_data.values); }

    template <class T> static T& Last(std::vector<T>& list)
    {
        Require(!list.empty(), "the line that this one belongs to is missing before it");
        return list.back();
    }

    PuppetData::Part& CurrentPart() { return Last(_data.parts); }

    // Reads a position or an offset for each point of the current part. In the file, these are whole numbers, in tenths
    // of a unit.
    std::vector<Vector2> Places()
    {
        std::vector<Vector2> places(CurrentPart().points.size());
        for (Vector2& place : places)
            place = Vector2{float(Number<int>()), float(Number<int>())} / 10;
        return places;
    }

    PuppetData::Graph ReadGraph()
    {
        PuppetData::Graph graph{ValueIndex(), {Pair()}};
        while (HasMore()) {
            const Vector2 key = Pair();
            Require(key.x > graph.keys.back().x, "the keys must be in ascending order");
            graph.keys.push_back(key);
        }
        return graph;
    }

    void ReadOrigin()
    {
        _data.origin = Pair();
        _data.unit = Positive();
    }

    void ReadLight()
    {
        for (Color* light : {&_data.mainLight, &_data.backLight}) {
            const std::optional<Color> color = ParseColor(Word());
            Require(color.has_value(), "not a colour");
            *light = *color;
        }
    }

    void ReadValue()
    {
        Require(_data.expressions.empty(), "all values must come before the first expression");
        _data.values.push_back({std::string(Word()), Number(), Number(), Number()});
    }

    void ReadJoint() { _data.joints.push_back({std::string(Word()), Pair(), ValueIndex(), Number()}); }

    void ReadPart()
    {
        PuppetData::Part part{std::string(Word()), Number<int>(), Number<int>(), Area(), Area()};
        Require(std::min(part.columns, part.rows) > 0 && std::max(part.columns, part.rows) <= MostCells,
                "the mesh has too few or too many cells");
        for (int row = 0; row <= part.rows; ++row) {
            for (int column = 0; column <= part.columns; ++column)
                part.points.push_back(part.box.PointAt({float(column) / part.columns, float(row) / part.rows}));
        }
        _data.parts.push_back(std::move(part));
    }

    void ReadPoints() { CurrentPart().points = Places(); }
    void ReadClip() { CurrentPart().clip = IndexIn(_data.parts); }
    void ReadFade() { CurrentPart().fades.push_back(ReadGraph()); }

    void ReadHold()
    {
        PuppetData::Hold hold{IndexIn(_data.joints)};
        hold.weights.resize(HasMore() ? CurrentPart().points.size() : 0);
        for (float& weight : hold.weights)
            weight = float(Number<int>()) / 100;
        CurrentPart().holds.push_back(std::move(hold));
    }

    void ReadMove()
    {
        PuppetData::Move move;
        _missingShapes = 1;
        do {
            PuppetData::Move::Axis axis{ValueIndex()};
            const int count = Number<int>();
            Require((count == 2 || count == 3) && move.axes.size() < MostAxes,
                    "a move can have up to three values, each with two or three keys");
            for (int index = 0; index < count; ++index) {
                axis.keys.push_back(Number());
                Require(index == 0 || axis.keys[index] > axis.keys[index - 1], "the keys must be in ascending order");
            }
            _missingShapes *= count;
            move.axes.push_back(std::move(axis));
        } while (HasMore());
        CurrentPart().moves.push_back(std::move(move));
    }

    void ReadShape()
    {
        Require(_missingShapes-- > 0, "the line that this one belongs to is missing before it");
        CurrentPart().moves.back().shapes.push_back(HasMore() ? Places() : std::vector<Vector2>());
    }

    void ReadMotion() { _data.motions.push_back({std::string(Word()), Positive(), Word() == "loop"}); }
    void ReadCurve() { Last(_data.motions).curves.push_back(ReadGraph()); }

    void ReadExpression()
    {
        PuppetData::Expression expression{std::string(Word())};
        for (const PuppetData::Value& value : _data.values)
            expression.values.push_back(value.rest);
        while (HasMore()) {
            const std::size_t value = ValueIndex();
            expression.values[value] = Number();
        }
        _data.expressions.push_back(std::move(expression));
    }

    void ReadSway() { _data.sways.push_back({ValueIndex(), Number(), Positive()}); }
    void ReadGaze() { _data.gazes.push_back({ValueIndex(), Pair(), Positive()}); }
    void ReadBlink() { _data.blinkValues.push_back(ValueIndex()); }
    void ReadSpeech() { _data.speechValues.push_back(ValueIndex()); }

    void ReadFollow()
    {
        const PuppetData::Follower follower{ValueIndex(), ValueIndex(), Number(), Positive(), Positive()};
        Require(follower.frequency <= MostSwingsPerSecond && follower.damping <= 1, "the spring is too stiff");
        _data.followers.push_back(follower);
    }

    void ReadEnd() { _hasEnded = true; }

    PuppetData _data;
    std::string_view _rest;
    int _missingShapes = 0;
    bool _hasEnded = false;
};

} // namespace

PuppetData PuppetData::Parse(std::string_view text)
{
    PuppetReader reader;
    int number = 0;
    try {
        while (!text.empty()) {
            const std::string_view line = text.substr(0, text.find('\n'));
            text.remove_prefix(std::min(line.size() + 1, text.size()));
            ++number;
            reader.ReadLine(line);
        }
        return reader.Finish();
    } catch (const std::runtime_error& error) {
        throw std::runtime_error(fmt::format("Line {} of a puppet: {}", number, error.what()));
    }
}

} // namespace Engine
