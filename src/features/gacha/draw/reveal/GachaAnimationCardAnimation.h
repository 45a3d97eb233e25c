#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/motion/TimelinePlayer.h"
#include "engine/scene/Operation.h"
#include "features/gacha/draw/steps/GachaAnimationTapDetector.h"

class GachaAnimationModel;
class GachaAnimationNameView;

// Reveals one card, waits for the player to tap, and then fades to black.
class GachaAnimationCardAnimation : public Component {
public:
    static constexpr float WaitSecond = 3;
    static constexpr float FadeOutSecond = 0.5f;
    static constexpr float MinFontSize = 60;
    static constexpr float MaxFontSize = 110;

    // Returns the largest font size at which a name with `characterCount` characters fits beside the icons. The result
    // is always between MinFontSize and MaxFontSize.
    static float NameSize(float width, int characterCount);

    void SetData(std::shared_ptr<GachaAnimationModel> model);
    Task<> PlayAsync(CancelToken token);

private:
    void PlaySEGet() const;
    void ShowNewIcon();
    static void PlaySEName();

    Wired<Rect> _rectTrans{this, "_rectTrans"};
    Wired<GachaAnimationTapDetector> _tapDetector{this, "_tapDetector"};
    Wired<TimelinePlayer> _playableDirector{this, "_playableDirector"};
    Wired<GachaAnimationNameView> _nameView{this, "_nameView"};
    Wired<TextureImage[]> _charaImages{this, "_charaImages"};
    Wired<Label[]> _texts{this, "_texts", Optional};
    Wired<Image> _foreground{this, "_foreground"};
    Wired<Node> _tapToNext{this, "_tapToNext"};
    std::shared_ptr<GachaAnimationModel> _model;

    Operation _showNewIcon{this, "ShowNewIcon", [this] { ShowNewIcon(); }};
    Operation _playSEName{this, "PlaySEName", PlaySEName};
};
