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

// A line along which lights are placed. Its two nodes only mark the ends.
class GachaBackgroundPlacement : public Component {
public:
    Ref<Rect> FirstTrans() const { return _firstTrans->GetRect(); }
    Ref<Rect> LastTrans() const { return _lastTrans->GetRect(); }

private:
    Wired<Node> _firstTrans{this, "FirstTrans"};
    Wired<Node> _lastTrans{this, "LastTrans"};
};

// Places many lights. The layout contains several lines (GachaBackgroundPlacement). Each light is on one of these
// lines, or on its way from one line to the next. Clips change the settings to move the lights.
class GachaBackground : public Component {
public:
    // The offsets are in percent. From 0 to 100, `_indexOffset` moves each light by the whole length of its line, and
    // `_morphOffset` moves it from the first line through all others to the last. Then the movement starts again: 100
    // has the same effect as 0.
    static constexpr float OffsetUnit = 100;

    // Sets `_indexOffset`, in hundredths of the line's length. Clips do not need this function, because they can change
    // the setting itself.
    void SetIndexOffset(float hundredths) { _indexOffset = hundredths; }
    const std::vector<Ref<GachaBackgroundUnit>>& Units() const { return _units; }

protected:
    void OnWake() override { ResetList(); }
    // The lights are placed late in the frame, after the clips have changed the settings of this component. So the
    // lights are in the right places from the first frame of a clip on.
    void OnActive() override
    {
        _placing = Frame::Hook(FrameStep::Late, this, [this] { Place(); });
    }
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
