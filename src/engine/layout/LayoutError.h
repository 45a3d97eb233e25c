#pragma once

#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>

namespace Engine {

// A line of a layout, clip or theme file.
struct SourceLine {
    std::shared_ptr<const std::string> file;
    int line = 0;

    // Returns "file:line". For a file on the disk, `file` is its full path.
    std::string ToString() const;
};

// A mistake in a layout, a clip or the theme. Its message has the form "file:line: subject: what is wrong".
class LayoutError : public std::runtime_error {
public:
    LayoutError(const SourceLine& source, std::string_view subject, std::string_view problem);
};

} // namespace Engine
