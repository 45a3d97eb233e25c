#include "tools/compose/charts/ChartPicture.h"

#include "tools/compose/charts/rules/Effort.h"

namespace Compose {
namespace {

constexpr int BarsInAColumn = 8;
constexpr double LaneWidth = 15;
constexpr double BarHeight = 104;
constexpr double LabelWidth = 50;
constexpr double ColumnWidth = 7 * LaneWidth + LabelWidth;
constexpr double TopMargin = 40;

class ChartPainter {
public:
    ChartPainter(const SongCharts& charts, const Chart& chart) : _charts(charts), _song(charts.Music), _chart(chart) {}

    // The chart is drawn only once, on one tall strip. Each column of the picture then shows a part of this strip.
    std::string Paint()
    {
        PaintLanes();
        PaintLabels();
        for (const Gesture& gesture : _chart.Gestures)
            PaintGesture(gesture);

        const int columnCount = static_cast<int>(std::ceil(_song.Beats() / _song.Meter / BarsInAColumn));
        constexpr double height = BarsInAColumn * BarHeight;
        std::string picture = fmt::format(
            R"(<svg xmlns="http://www.w3.org/2000/svg" width="{}" height="{}" font-family="sans-serif" font-size="11">)"
            R"(<rect width="100%" height="100%" fill="#0d0b1a"/><defs><g id="strip">{}</g></defs>)"
            R"(<text x="10" y="24" font-size="16" fill="#fff">{} {}, level {} (calculated {:.1f}), {} strokes</text>)",
            columnCount * ColumnWidth + 10, TopMargin + height + 20, _strip, _charts.MusicId, NameOf(_chart.Difficulty),
            _chart.Level, EffortOf(_chart).Level(), _chart.Strokes().size());
        for (int column = 0; column < columnCount; ++column)
            picture += fmt::format(
                R"(<svg x="{0}" y="{1}" width="{2}" height="{3}" viewBox="0 {4} {2} {3}"><use href="#strip"/></svg>)",
                10 + column * ColumnWidth, TopMargin, ColumnWidth, height, 8 - (column + 1) * height);
        return picture + "</svg>\n";
    }

private:
    static double XOf(double lane) { return (lane + 0.5) * LaneWidth; }
    double YOf(double beat) const { return -beat / _song.Meter * BarHeight; }

    void Box(double left, double width, double top, double height, std::string_view colour)
    {
        _strip += fmt::format(R"(<rect x="{}" y="{:.1f}" width="{}" height="{:.1f}" fill="{}"/>)", left, top, width,
                              height, colour);
    }

    void Label(double beat, int line, std::string_view text, std::string_view colour, int indent = 0)
    {
        _strip += fmt::format(R"(<text x="{}" y="{:.1f}" fill="{}">{}</text>)", 7 * LaneWidth + 3 + indent,
                              YOf(beat) - 12 * line, colour, text);
    }

    void PaintLanes()
    {
        for (const Section& section : _song.Sections) {
            const double height = YOf(section.Beat) - YOf(section.EndBeat);
            Box(0, 7 * LaneWidth, YOf(section.EndBeat), height, "#16132a");
            Box(LaneWidth, 5 * LaneWidth, YOf(section.EndBeat), height, section.IsChorus() ? "#35214f" : "#211d3b");
        }
        for (double beat = 0; beat < _song.Beats(); ++beat)
            Box(0, 7 * LaneWidth, YOf(beat) - 0.5, 1, IsOnGrid(beat, _song.Meter) ? "#8f88b8" : "#403a63");
    }

    void PaintLabels()
    {
        for (int bar = 0; bar * _song.Meter < _song.Beats(); ++bar)
            Label(bar * _song.Meter, 0, std::to_string(bar + 1), "#8f88b8");
        for (const Section& section : _song.Sections)
            Label(section.Beat, 1, section.Name, "#fff");
        for (const double beat : _charts.SkillBeats)
            Label(beat, 2, "skill", "#7fe06a");
        for (const SpeedChange& change : _chart.Speeds) {
            Box(0, 7 * LaneWidth, YOf(change.Beat) - 1, 2, "#ff5a4f");
            Label(change.Beat, 0, fmt::format("×{}", change.Speed), "#ff5a4f", 15);
        }
    }

    static std::string_view ColourOf(const Gesture& gesture)
    {
        if (gesture.On != Gesture::Control::Key)
            return gesture.On == Gesture::Control::Record ? "#ffd166" : "#ff4fc4";
        return gesture.IsHeld() ? "#5be6ac" : IsOnGrid(gesture.Start().Beat, 0.5) ? "#59d8ff" : "#8a7bff";
    }

    void PaintGesture(const Gesture& gesture)
    {
        const std::string_view colour = ColourOf(gesture);
        std::string line;
        for (const Gesture::Point& point : gesture.Points) {
            line += fmt::format("{},{:.1f} ", XOf(point.Lane), YOf(point.Beat));
            Box(point.Lane * LaneWidth + 1, LaneWidth - 2, YOf(point.Beat) - 2.5, 5, colour);
        }
        if (gesture.IsHeld())
            _strip += fmt::format(R"(<polyline points="{}" fill="none" stroke="{}" stroke-width="8" opacity=".5"/>)",
                                  line, colour);
        if (gesture.Flick != 0)
            _strip += fmt::format(R"(<path d="M{},{:.1f} v10 l{},-5 z" fill="{}"/>)", XOf(gesture.End().Lane),
                                  YOf(gesture.End().Beat) - 5, gesture.Flick * LaneWidth, colour);
    }

    const SongCharts& _charts;
    const Song& _song;
    const Chart& _chart;
    std::string _strip;
};

} // namespace

std::string PictureOf(const SongCharts& charts, const Chart& chart)
{
    return ChartPainter(charts, chart).Paint();
}

} // namespace Compose
