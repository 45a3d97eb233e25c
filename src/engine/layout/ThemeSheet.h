#pragma once

#include "engine/layout/XmlElement.h"

#include <map>
#include <string>
#include <vector>

namespace Engine {

// The parameters of a style or layout, which it uses as "$name". An element with `repeat` also has "$index" and
// "$number", which count its copies from 0 and from 1. Values of the theme are used as "$name" too, but are not stored
// here.
using Variables = std::map<std::string, std::string, std::less<>>;

// The values and styles of the theme files, as they are written there. Only for the code that reads layouts and clips;
// other code uses Theme.
class ThemeSheet {
public:
    // Read from content/theme at the first use.
    static ThemeSheet& Current();
    // Drops the theme. The next call of Current() reads the files again.
    static void Forget();
    // Changes whenever the theme changes. A plan that was made with another revision is out of date.
    static int Revision();

    void Add(XmlElement theme);

    // Returns the attribute's value with every "$name" replaced. "$pink/40" becomes the colour at 40 % of its opacity,
    // "$$" a dollar sign.
    std::string Substitute(const XmlAttribute& attribute, const Variables& variables = {}) const;
    // Returns the styles with this name, in the order of the files. With an empty name, returns the styles that have no
    // name and apply to every element of their kind.
    const std::vector<XmlElement>& StylesNamed(std::string_view name) const;

private:
    void AddValue(const XmlElement& element);
    void AddStyle(XmlElement style);
    std::string Substitute(const XmlAttribute& attribute, const Variables& variables, int depth) const;

    std::map<std::string, XmlAttribute, std::less<>> _values;
    std::map<std::string, std::vector<XmlElement>, std::less<>> _styles;
};

} // namespace Engine
