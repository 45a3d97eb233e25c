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
    // Accepts any text. Without a known kind before the colon, the type is Internal, and executing the link does
    // nothing.
    static CustomHrefCommand Create(std::string_view text);
    static void Execute(std::string_view text) { Create(text).Execute(); }

    CustomHrefType HrefType() const { return _hrefType; }
    const std::string& Value() const { return _value; }

    // Whether the link leads anywhere in this version of the program. If not, its button should be hidden.
    bool HasTarget() const;
    // Whether the link names a screen or popup that this version lacks. False for links that never lead anywhere, such
    // as an empty one.
    bool IsDead() const;

    // Begins to open the link's target and returns at once. If this version lacks the screen or popup, that is only
    // logged. If a parameter of a screen is missing, malformed or names no row of a table, this throws and nothing
    // opens.
    void Execute() const;

private:
    CustomHrefCommand(CustomHrefType hrefType, std::string_view value) : _hrefType(hrefType), _value(value) {}

    CustomHrefType _hrefType;
    std::string _value;
};
