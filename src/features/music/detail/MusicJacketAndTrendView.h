#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

struct ChartMaster;
class DifficultyLabel;
class LoopText;
struct MusicMaster;
class RadarChart;

// A song's cover, which turns over to what one of its charts asks of the player.
class MusicJacketAndTrendView : public Component {
public:
    // That chart, with the player's rating for its song.
    void SetDataRating(const ChartMaster* chart);
    // The song's easiest chart, with a button that steps through the others.
    void SetDataChangeDifficulty(int musicId);

protected:
    void OnWake() override;

private:
    void ShowJacket(const MusicMaster* music);
    // Null for a song without charts.
    void ShowChart(const ChartMaster* chart);
    void ShowNextDifficulty();

    Wired<TextureImage> _jacketImage{this, "_jacketImage"};
    // Each lies on one face, and shows the other.
    Wired<Button> _showTrendButton{this, "_showTrendButton"};
    Wired<Button> _showJacketButton{this, "_showJacketButton"};
    Wired<RadarChart> _trendGraph{this, "_trendGraph"};
    Wired<Node> _rating{this, "_rating"};
    Wired<Label> _musicRating{this, "_musicRating"};
    Wired<Button> _difficultyChangeButton{this, "_difficultyChangeButton"};
    Wired<DifficultyLabel> _difficulty{this, "_difficulty"};
    Wired<LoopText> _chartDesignerName{this, "_chartDesignerName"};

    const MusicMaster* _music = nullptr;
    const ChartMaster* _chart = nullptr;
};
