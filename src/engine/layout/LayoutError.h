#pragma once

#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>

namespace Engine {

// A line of a layout or theme file.
struct SourceLine {
    std::shared_ptr<const std::string> file;
    int line = 0;

    // "content/layouts/Home.xml:12"
    std::string ToString() const;
};

// A mistake in a layout or in the theme. Its message has the form "file:line: subject: what is wrong".
class LayoutError : public std::runtime_error {
public:
    LayoutError(const SourceLine& source, std::string_view subject, std::string_view problem);
};

} // namespace Engine
