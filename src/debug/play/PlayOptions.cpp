#include "debug/play/PlayOptions.h"

#include "core/Strings.h"

namespace {

void ParseSize(const std::string& text, PlayOptions& options)
{
    constexpr int LongestSide = 8192;
    const auto sides = Split(text, 'x');
    options.width = sides.size() == 2 ? ParseInt(sides[0]).value_or(0) : 0;
    options.height = sides.size() == 2 ? ParseInt(sides[1]).value_or(0) : 0;
    if (std::min(options.width, options.height) < 1 || std::max(options.width, options.height) > LongestSide)
        throw std::invalid_argument(fmt::format(
            "'{}' is not a size. Write WIDTHxHEIGHT, such as 1920x1080, with at most 8192 pixels on each side", text));
    options.hasSize = true;
}

int ParseCount(const std::string& text)
{
    if (const std::optional<int> count = ParseInt(text); count > 0)
        return *count;
    throw std::invalid_argument(fmt::format("'{}' is not a whole number above 0", text));
}

float ParseSeconds(const std::string& text)
{
    if (const std::optional<float> seconds = ParseFloat(text); seconds >= 0)
        return *seconds;
    throw std::invalid_argument(fmt::format("'{}' is not a number of seconds", text));
}

int ParseWholeNumber(std::string_view text)
{
    if (const std::optional<int> number = ParseInt(text))
        return *number;
    throw std::invalid_argument(fmt::format("'{}' is not a whole number", text));
}

std::string ParseDate(const std::string& text)
{
    if (!Date::Parse(text))
        throw std::invalid_argument(fmt::format("'{}' is not a date such as \"2027-01-06 12:00\"", text));
    return text;
}

std::vector<int> ParseChartIds(const std::string& text)
{
    std::vector<int> ids;
    for (const auto& id : Split(text, ','))
        ids.push_back(ParseWholeNumber(id));
    return ids;
}

void ParseEpisode(const std::string& text, PlayOptions& options)
{
    options.readsAllStories = text == "all";
    if (options.readsAllStories)
        return;
    constexpr std::string_view Mark = "sce_";
    constexpr std::int64_t CategoryDigit = 1'000'000'000;
    const std::int64_t number = text.starts_with(Mark) ? ParseLong(text.substr(Mark.size())).value_or(0) : 0;
    const Shared::Objects::Episode episode{static_cast<EpisodeCategory>(number / CategoryDigit),
                                           static_cast<int>(number % CategoryDigit)};
    if (!IsDefined(episode.Category) || episode.ScenarioResourceName() != text)
        throw std::invalid_argument(fmt::format("'{}' is not a story. Write the name of its script in "
                                                "content/files/adv/ondemand/scenario/, such as sce_1000110001",
                                                text));
    options.episode = episode;
}

Robot::Hands ParseHands(const std::string& text)
{
    if (text != "touch" && text != "keys")
        throw std::invalid_argument("--robot must be \"touch\" or \"keys\"");
    return text == "keys" ? Robot::Hands::Keys : Robot::Hands::Touch;
}

Robot::Style& StyleOf(ChartRun& run)
{
    return run.RobotStyle ? *run.RobotStyle : run.RobotStyle.emplace();
}

void RefuseContradictions(const PlayOptions& options)
{
    const ChartRun& chart = options.chart;
    const bool hasChart = !chart.ChartIds.empty();
    const bool changesChart =
        !chart.Pauses.empty() || !chart.Retries.empty() || !chart.Options.empty() || chart.AssistStatus != 0;
    if (changesChart && !hasChart)
        throw std::invalid_argument("--pause, --retry, --options and --assists only work together with --chart");
    if (options.faults && options.wanderSteps == 0)
        throw std::invalid_argument("--faults only works together with --wander");
    if (options.film > 0 && options.picture.empty())
        throw std::invalid_argument("--film only works together with --picture");
    if (options.fresh && !options.data.empty())
        throw std::invalid_argument("--fresh creates a temporary data folder, so it cannot be combined with --data");
    const bool needsOwnServer = options.veteran || hasChart || options.skipTutorial || !options.date.empty()
                                || !options.commands.empty() || options.faults;
    if (needsOwnServer && !options.server.empty())
        throw std::invalid_argument("--veteran, --chart, --skip-tutorial, --date, --tell and --faults need the game's "
                                    "own server, so they cannot be combined with --server");
}

} // namespace

PlayOptions PlayOptions::Parse(std::span<const std::string> arguments)
{
    PlayOptions options;
    for (auto next = arguments.begin(); next != arguments.end();) {
        const std::string& name = *next++;
        const auto value = [&] {
            if (next == arguments.end() || next->starts_with("--"))
                throw std::invalid_argument(name + " needs a value");
            return *next++;
        };

        if (name == "--scene")
            options.scene = value();
        else if (name == "--scenes")
            options.listScenes = true;
        else if (name == "--veteran")
            options.veteran = true;
        else if (name == "--chart")
            options.chart.ChartIds = ParseChartIds(value());
        else if (name == "--episode")
            ParseEpisode(value(), options);
        else if (name == "--fresh")
            options.fresh = true;
        else if (name == "--skip-tutorial")
            options.skipTutorial = true;
        else if (name == "--date")
            options.date = ParseDate(value());
        else if (name == "--tell")
            options.commands.push_back(value());
        else if (name == "--until")
            options.until = value();
        else if (name == "--press")
            options.presses.push_back(value());
        else if (name == "--wander")
            options.wanderSteps = ParseCount(value());
        else if (name == "--seed")
            options.seed = ParseCount(value());
        else if (name == "--faults")
            options.faults = true;
        else if (name == "--linger")
            options.linger = ParseSeconds(value());
        else if (name == "--picture")
            options.picture = value();
        else if (name == "--film")
            options.film = ParseSeconds(value());
        else if (name == "--album")
            options.album = value();
        else if (name == "--robot")
            StyleOf(options.chart).Hands = ParseHands(value());
        else if (name == "--late")
            StyleOf(options.chart).LateMs = ParseWholeNumber(value());
        else if (name == "--human")
            StyleOf(options.chart).IsHuman = true;
        else if (name == "--pause")
            options.chart.Pauses.push_back(ParseSeconds(value()));
        else if (name == "--retry")
            options.chart.Retries.push_back(ParseSeconds(value()));
        else if (name == "--options")
            options.chart.Options = value();
        else if (name == "--assists")
            options.chart.AssistStatus = ParseWholeNumber(value());
        else if (name == "--size")
            ParseSize(value(), options);
        else if (name == "--fast")
            options.fast = true;
        else if (name == "--ignore-focus")
            options.ignoreFocus = true;
        else if (name == "--data")
            options.data = value();
        else if (name == "--resources")
            options.resources = value();
        else if (name == "--server")
            options.server = value();
        else if (name == "--sign-in")
            options.signIn = true;
        else if (name.contains("://") && !name.starts_with('-'))
            options.link = name;
        else
            throw std::invalid_argument(fmt::format("unknown option '{}'; ./play --help lists all options", name));
    }

    RefuseContradictions(options);
    if (!options.picture.empty() && options.linger > 0)
        options.chart.StopAt = options.linger;
    return options;
}
