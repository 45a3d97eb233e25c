#pragma once

#include "engine/app/Frame.h"
#include "engine/graphics/Graphic.h"

#include <vector>

// One light of a GachaBackground.
class GachaBackgroundUnit : public Component {
public:
    void Render(Vector3 position, Vector3 angles, Vector3 scale);
    void SetColor(Color color);

private:
    Setting<Vector3> _originalScale{this, "OriginalScale", Vector3{1, 1, 1}};
    Ref<Graphic> _renderer;
};

// A line of the stage, from its first end to its last: the two nodes only mark where lights stand.
class GachaBackgroundPlacement : public Component {
public:
    Ref<Rect> FirstTrans() const { return _firstTrans->GetRect(); }
    Ref<Rect> LastTrans() const { return _lastTrans->GetRect(); }

private:
    Wired<Node> _firstTrans{this, "FirstTrans"};
    Wired<Node> _lastTrans{this, "LastTrans"};
};

// Many lights that stand along lines, or anywhere between two lines. Clips let them travel along, and from line to
// line.
class GachaBackground : public Component {
public:
    // So many hundredths are a whole line, or a whole round of the placements.
    static constexpr float OffsetUnit = 100;

    // For tests and code; a clip moves the settings themselves.
    void SetIndexOffset(float hundredths) { _indexOffset = hundredths; }
    const std::vector<Ref<GachaBackgroundUnit>>& Units() const { return _units; }

protected:
    void OnWake() override { ResetList(); }
    // After the clips that move the settings, also in the frame in which one begins.
    void OnActive() override { _placing = Frame::Hook(FrameStep::Late, this, [this] { Place(); }); }
    void OnInactive() override { _placing.End(); }

private:
    void ResetList();
    void Place();
    float AlongLine(int index) const;

    Wired<GachaBackgroundUnit> _unitBase{this, "_unitBase"};
    Wired<GachaBackgroundPlacement[]> _morphPlacements{this, "_morphPlacements"};
    Setting<float> _indexOffset{this, "_indexOffset"};
    Setting<float> _morphOffset{this, "_morphOffset"};
    Setting<float> _morphOffsetSpread{this, "_morphOffsetSpread"};
    Setting<int> _morphRandomSeed{this, "_morphRandomSeed"};
    Setting<Vector3> _masterScale{this, "_masterScale", Vector3{100, 100, 100}};
    Setting<Color> _masterColor{this, "_masterColor", Color::White};
    std::vector<Ref<GachaBackgroundUnit>> _units;
    Subscription _placing;
};
