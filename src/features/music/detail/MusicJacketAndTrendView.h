#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

struct ChartMaster;
class DifficultyLabel;
class LoopText;
struct MusicMaster;
class RadarChart;

// A song's cover. When pressed, it turns over and shows a diagram of the skills that one of the song's charts demands.
class MusicJacketAndTrendView : public Component {
public:
    // Shows `chart` on the back of the cover, with the rating that the player has reached in this song.
    void SetDataRating(const ChartMaster* chart);
    // Shows the song's easiest chart on the back of the cover, with a button that steps through the other difficulties.
    void SetDataChangeDifficulty(int musicId);

protected:
    void OnWake() override;

private:
    void ShowJacket(const MusicMaster* music);
    // `chart` is null for a song without charts.
    void ShowChart(const ChartMaster* chart);
    void ShowNextDifficulty();

    Wired<TextureImage> _jacketImage{this, "_jacketImage"};
    // These buttons are the front and the back of the cover. Only one of them is visible, and a tap on it shows the
    // other one.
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
