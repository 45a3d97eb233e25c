#pragma once

#include "engine/math/Color.h"
#include "engine/scene/Component.h"

#include <string>
#include <string_view>

namespace Engine {
class Label;
}

namespace Orvel::UI {

// Gives access to the text and colour of the Label on the same node, for code that needs nothing else of it.
class TextBase : public Component {
public:
    const std::string& Text() const;
    void SetText(std::string_view text);
    Color GetColor() const;
    void SetColor(Color color);

    Ref<Label> GetLabel() const;

protected:
    TextBase() = default;

private:
    mutable Ref<Label> _cache;
};

// The two classes do not differ. Whether the Label shows plain or rich text depends on the Label's setting `markup`.
class UGUIText : public TextBase {};
class RichTextLabel : public TextBase {};

} // namespace Orvel::UI
