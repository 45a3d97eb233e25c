#pragma once

#include "engine/layout/LayoutError.h"

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

struct XmlAttribute {
    std::string name;
    std::string value;
    SourceLine source;

    [[noreturn]] void Fail(std::string_view problem) const { throw LayoutError(source, name, problem); }
};

// An element as it is written in a file. The element and its attributes know their lines, for error messages.
struct XmlElement {
    std::string tag;
    SourceLine source;
    std::vector<XmlAttribute> attributes;
    std::vector<XmlElement> children;
    // The text between the tags. The indentation of its lines has been removed.
    std::optional<XmlAttribute> text;

    // Both functions return the root element. They throw LayoutError when the XML is not well formed.
    static XmlElement Parse(std::string_view xml, std::string fileName);
    static XmlElement Read(const std::filesystem::path& file);

    const XmlAttribute* Find(std::string_view name) const;
    const XmlAttribute& Require(std::string_view name) const;
    [[noreturn]] void Fail(std::string_view problem) const;
};

std::vector<std::string_view> WordsOf(std::string_view value);

// The XML files in a folder and below it, sorted; none when there is no such folder.
std::vector<std::filesystem::path> XmlFilesIn(const std::filesystem::path& folder);

} // namespace Engine
