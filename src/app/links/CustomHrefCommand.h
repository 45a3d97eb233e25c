#pragma once

#include <string>
#include <string_view>

enum class CustomHrefType { Internal, Scene, External, Popup, Information };

// Where a tap on a banner, a link in a text or a button of a table leads:
//
//     scene:EventTop,2     popup:SimplePopup,Hello     external:https://example.org/     info:12
//
// A link can open every popup, and the screens that have a SceneLink. LinkTargets.h tells how they take parameters.
class CustomHrefCommand {
public:
    // Takes any text. One of no known kind is Internal, and executing it does nothing.
    static CustomHrefCommand Create(std::string_view text);
    static void Execute(std::string_view text) { Create(text).Execute(); }

    CustomHrefType HrefType() const { return _hrefType; }
    const std::string& Value() const { return _value; }

    // Whether it leads to something that this program has. A button for a link that does not should be hidden.
    bool HasTarget() const;
    // Whether it names something that this program lacks. One that leads nowhere by itself does not.
    bool IsDead() const;

    // Starts what it names and returns at once. A screen or popup that the program does not have is only logged;
    // a screen's parameter that is missing, malformed or names no row throws, and nothing opens.
    void Execute() const;

private:
    CustomHrefCommand(CustomHrefType hrefType, std::string_view value) : _hrefType(hrefType), _value(value) {}

    CustomHrefType _hrefType;
    std::string _value;
};
