#pragma once

namespace Engine {
class ClipPlayer;
class Image;
class Label;
class Picture;
} // namespace Engine

// A part of the fever's show. It comes once and goes once, either as a success or as a failure.
class FeverAnimationBase : public Component {
public:
    void Show();
    // Only the first of these counts, and only for a view that is shown.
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

// The word that fills as the player hits well.
class FeverGauge : public FeverAnimationBase {
public:
    void SetProgress(float progress) { _target = progress; }

protected:
    void Update() override;

private:
    // Its right anchor is the progress.
    Wired<Rect> _fill{this, "_fill"};
    float _target = 0;
    float _shown = 0;
};

// A member of the room whose gauge is full.
class FeverCharacterCutin : public FeverAnimationBase {
public:
    void SetSprite(std::shared_ptr<Picture> sprite);

private:
    Wired<Image> _image{this, "_image"};
};

// Shown from the full gauge on, and through the fever itself.
class FeverFullChargeAnimation : public FeverAnimationBase {
public:
    void Begin(float multiplier);
    // From 1 down to 0.
    void SetTimeLeft(float share);

private:
    Setting<std::string> _beginClip{this, "_beginClip"};
    Wired<Label> _multiplierText{this, "_multiplierText"};
    Wired<Rect> _timeLeft{this, "_timeLeft"};
};
