#pragma once

#include "engine/streams/Subject.h"
#include "engine/text/Label.h"
#include "shared/objects/Level.h"

class Gauge;
struct UnitMaster;
class UnitLogo;
namespace Engine {
class Toggle;
}

class StorySelectUnitButtonView : public Component {
public:
    void SetData(const UnitMaster* unit, Shared::Objects::Level level, bool newBadge);
    // Shows the button as selected, without emitting OnSelect(). Used for the band that is selected when the screen
    // opens.
    void Mark();
    const Stream<>& OnSelect() const { return _selectSubject; }

protected:
    void OnStart() override;

private:
    Wired<Toggle> _toggle{this, "_toggle"};
    Wired<Node> _active{this, "_active"};
    Wired<Node> _inactive{this, "_inactive"};
    Wired<UnitLogo> _unitLogo{this, "_unitLogo"};
    Wired<Node> _rankView{this, "_rankView"}; // hidden for bands that have no levels
    Wired<Label> _unitRank{this, "_unitRank"};
    Wired<Label> _expToNextLevel{this, "_expToNextLevel"};
    Wired<Gauge> _unitRankGauge{this, "_unitRankGauge"};
    Wired<Node> _rankMax{this, "_rankMax"};
    Wired<Node> _newBadge{this, "_newBadge"};
    Subject<> _selectSubject;
};
