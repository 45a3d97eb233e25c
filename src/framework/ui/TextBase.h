#pragma once

#include "engine/math/Color.h"
#include "engine/scene/Component.h"

#include <string>
#include <string_view>

namespace Engine {
class Label;
}

namespace Orvel::UI {

// The text and colour of the label on the same node, for parts that need to know no more of it.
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

// One label serves plain and rich text alike; its setting `markup` tells them apart.
class UGUIText : public TextBase {};
class RichTextLabel : public TextBase {};

} // namespace Orvel::UI
