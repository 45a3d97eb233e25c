#pragma once

#include "engine/graphics/Image.h"
#include "framework/adv/view/ADVViewObjectBase.h"

namespace Orvel::ADV {

enum class TransitionType { None, CrossFade, BlackOut, WhiteOut };

// The background of the stage. A new picture or colour ends a transition that is still running, and the task of that
// transition succeeds.
class ADVViewBackground : public ADVViewObjectBase {
public:
    // `transitionType` is a name from the table of transitions. A transition through black or white takes twice the
    // duration.
    Task<> ShowImageAsync(std::string bgImgPath, float duration, std::string transitionType);
    Task<> ShowBackgroundColorAsync(Color color, float duration) { return CrossFadeAsync(nullptr, color, duration); }

    void Simple(std::shared_ptr<Picture> sprite);
    Task<> CrossFadeAsync(std::shared_ptr<Picture> sprite, Color color, float duration);
    Task<> TransitionColorAsync(std::shared_ptr<Picture> sprite, float duration, Color color);
    void Refresh();

protected:
    void OnShaken(Vector3 offset) override;
    // When `sprite` is null, the image is filled with its own colour.
    virtual void UpdateSprite(Image& image, std::shared_ptr<Picture> sprite);

private:
    CancelToken TakeOver();

    Wired<Image> _background{this, "_background"};
    Wired<Image> _subBackground{this, "_subBackground"};         // shown behind _background during a transition
    Wired<Image> _restingBackground{this, "_restingBackground"}; // shown behind the other two images during a shake
    CancelSource _fadeCanceller;
    int _requestCount = 0;
};

} // namespace Orvel::ADV
