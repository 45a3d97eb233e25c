#pragma once

#include "engine/motion/Tween.h"
#include "engine/scene/Component.h"

namespace Engine {

class Button;
class CanvasGroup;
class Label;

// Takes the place of a web page. It shows the page's address, and has a button that opens the page in the real browser.
class WebViewPanel : public Component {
public:
    void SetAddress(std::string address);
    // FadeInAsync() and FadeOutAsync() end when the fade has ended, or when the next fade begins.
    Task<> FadeInAsync(float seconds);
    Task<> FadeOutAsync(float seconds);

protected:
    void OnWake() override;

private:
    Task<> FadeAsync(float alpha, float seconds, std::function<void()> onDone);

    Wired<CanvasGroup> _group{this, "_group"};
    Wired<Label> _address{this, "_address"};
    Wired<Button> _browserButton{this, "_browserButton"};
    std::string _wholeAddress;
    Tween _fade;
};

} // namespace Engine
