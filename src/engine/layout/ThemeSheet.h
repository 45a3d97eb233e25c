#pragma once

#include "engine/layout/XmlElement.h"

#include <map>
#include <string>
#include <vector>

namespace Engine {

// The values of "$name" that do not come from the theme: the parameters of a style or layout, and the number of a copy
// made by `repeat`.
using Variables = std::map<std::string, std::string, std::less<>>;

// The values and styles of the theme files, as they are written there. Only for the code that builds layouts; other
// code uses Theme.
class ThemeSheet {
public:
    // Read from content/theme at the first use.
    static ThemeSheet& Current();
    // Drops the theme. The next call of Current() reads the files again.
    static void Forget();
    // Changes whenever the theme changes. What was made with an older revision is out of date.
    static int Revision();

    void Add(XmlElement theme);

    // Returns the attribute's value with every "$name" replaced. "$pink/40" becomes the colour at 40 % of its opacity,
    // "$$" a dollar sign.
    std::string Substitute(const XmlAttribute& attribute, const Variables& variables = {}) const;
    // In the order of the files. An empty name gives the styles without a name, which apply to every element of their
    // kind.
    const std::vector<XmlElement>& StylesNamed(std::string_view name) const;

private:
    void AddValue(const XmlElement& element);
    void AddStyle(XmlElement style);
    std::string Substitute(const XmlAttribute& attribute, const Variables& variables, int depth) const;

    std::map<std::string, XmlAttribute, std::less<>> _values;
    std::map<std::string, std::vector<XmlElement>, std::less<>> _styles;
};

} // namespace Engine
