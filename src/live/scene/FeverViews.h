#pragma once

namespace Engine {
class ClipPlayer;
class Image;
class Label;
class Picture;
} // namespace Engine

// Base of the fever's animations. Each of them appears once in a live. It disappears with one clip when the fever
// succeeds, and with another when the fever fails.
class FeverAnimationBase : public Component {
public:
    void Show();
    // Only the first call of Finish() or Fail() has an effect, and only while the view is shown.
    void Finish() { End(_finishClip); }
    void Fail() { End(_failClip); }
    void HideImmediate() { SetActive(false); }

protected:
    Wired<ClipPlayer> _animation{this, "_animation"};
    bool _isFinished = false;

private:
    void End(const std::string& clip);

    Setting<std::string> _showClip{this, "_showClip"};
    Setting<std::string> _finishClip{this, "_finishClip"};
    Setting<std::string> _failClip{this, "_failClip"};
};

// The gauge that the player fills with perfect hits. It shows a word, which is coloured from left to right as the gauge
// fills.
class FeverGauge : public FeverAnimationBase {
public:
    void SetProgress(float progress) { _target = progress; }

protected:
    void Update() override;

private:
    // The filled part of the gauge. Its right anchor is the progress, from 0 to 1.
    Wired<Rect> _fill{this, "_fill"};
    float _target = 0;
    float _shown = 0;
};

// The portrait of a room member. It appears when this member's gauge is full.
class FeverCharacterCutin : public FeverAnimationBase {
public:
    void SetSprite(std::shared_ptr<Picture> sprite);

private:
    Wired<Image> _image{this, "_image"};
};

// Appears when the player's gauge is full, and stays until the fever ends or fails.
class FeverFullChargeAnimation : public FeverAnimationBase {
public:
    void Begin(float multiplier);
    // `share` is the part of the fever that is left, from 1 down to 0.
    void SetTimeLeft(float share);

private:
    Setting<std::string> _beginClip{this, "_beginClip"};
    Wired<Label> _multiplierText{this, "_multiplierText"};
    Wired<Rect> _timeLeft{this, "_timeLeft"};
};
