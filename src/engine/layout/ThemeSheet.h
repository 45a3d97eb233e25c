#pragma once

#include "engine/layout/XmlElement.h"

#include <map>
#include <string>
#include <vector>

namespace Engine {

// What a "$name" may stand for besides the theme's values: the parameters of a style, the number of a copy.
using Variables = std::map<std::string, std::string, std::less<>>;

// The values and styles of the theme files as they were read. Code outside of the layouts asks Theme instead.
class ThemeSheet {
public:
    // Read from content/theme at the first use.
    static ThemeSheet& Current();
    // The next use reads the files again.
    static void Forget();
    // Grows whenever what was made from the theme goes out of date.
    static int Revision();

    void Add(XmlElement theme);

    // Replaces every "$name"; "$pink/40" is that colour at 40 % of its opacity, "$$" is a dollar sign.
    std::string Substitute(const XmlAttribute& attribute, const Variables& variables = {}) const;
    // In the order of the files. A style without a name holds for every element of its kind.
    const std::vector<XmlElement>& StylesNamed(std::string_view name) const;

private:
    void AddValue(const XmlElement& element);
    void AddStyle(XmlElement style);
    std::string Substitute(const XmlAttribute& attribute, const Variables& variables, int depth) const;

    std::map<std::string, XmlAttribute, std::less<>> _values;
    std::map<std::string, std::vector<XmlElement>, std::less<>> _styles;
};

} // namespace Engine
