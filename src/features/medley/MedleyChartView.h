#pragma once

#include "engine/graphics/Shape.h"
#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

struct ChartMaster;

// One song of a medley: its cover with a frame in the colour of the difficulty, and its level.
class MedleyChartView : public Component {
public:
    // Completes when the cover has been loaded. Before and after its term, a song has the cover for expired songs. With
    // `isForceShow`, a song whose term has not begun has the cover for secret songs instead.
    Task<> SetDataAsync(const ChartMaster* chart, bool isSelected, bool isForceShow);
    Ref<Button> GetButton() const { return _button; }

private:
    Wired<Button> _button{this, "_button"};
    Wired<Node> _selectedFrame{this, "_selectedFrame"};
    Wired<TextureImage> _jacket{this, "_jacket"};
    Wired<Shape> _jacketFrame{this, "_jacketFrame"};
    Wired<Label> _difficultyLabel{this, "_difficultyLabel"};
    Wired<Label> _levelText{this, "_levelText"};
};
