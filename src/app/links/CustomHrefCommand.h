#pragma once

#include <string>
#include <string_view>

enum class CustomHrefType { Internal, Scene, External, Popup, Information };

// A link to a screen, a popup, a web page or a notice. Banners, texts, buttons and tables contain such links as text:
//
//     scene:EventTop,2     popup:SimplePopup,Hello     external:https://example.org/     info:12
//
// A link can open every popup, but only screens that have a SceneLink. LinkTargets.h explains the parameters.
class CustomHrefCommand {
public:
    // Accepts any text. If it does not begin with "scene:", "popup:", "external:" or "info:", the type is Internal, and
    // the link does nothing.
    static CustomHrefCommand Create(std::string_view text);
    static void Execute(std::string_view text) { Create(text).Execute(); }

    CustomHrefType HrefType() const { return _hrefType; }
    const std::string& Value() const { return _value; }

    // Whether the link opens anything in this version of the program. If it does not, a button for it should be hidden.
    bool HasTarget() const;
    // Whether the link names a screen or popup that does not exist in this version. False for links that never open
    // anything, such as an empty link.
    bool IsDead() const;

    // Opens the target of the link, without waiting for it. If the screen or popup does not exist in this version, this
    // is only logged. Throws if a parameter of a screen is missing, malformed, or refers to a missing table row.
    void Execute() const;

private:
    CustomHrefCommand(CustomHrefType hrefType, std::string_view value) : _hrefType(hrefType), _value(value) {}

    CustomHrefType _hrefType;
    std::string _value;
};
