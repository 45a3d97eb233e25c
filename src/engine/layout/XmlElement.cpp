#include "engine/layout/XmlElement.h"

#include <algorithm>
#include <fstream>
#include <pugixml.hpp>

namespace Engine {
namespace {

constexpr std::string_view Blanks = " \t\r\n";

std::string_view Trimmed(std::string_view text)
{
    const auto first = text.find_first_not_of(Blanks);
    if (first == text.npos)
        return {};
    return text.substr(first, text.find_last_not_of(Blanks) - first + 1);
}

std::string WithoutIndentation(std::string_view text)
{
    std::string result;
    text = Trimmed(text);
    for (auto end = text.find('\n'); end != text.npos; end = text.find('\n')) {
        result.append(Trimmed(text.substr(0, end))).push_back('\n');
        text.remove_prefix(end + 1);
    }
    return result.append(Trimmed(text));
}

// Parses the XML in place. So every parsed name is a pointer into _buffer, and its position there tells the line
// number.
class Reader {
public:
    Reader(std::string_view xml, std::string fileName)
        : _buffer(xml), _file(std::make_shared<const std::string>(std::move(fileName)))
    {
        for (auto end = xml.find('\n'); end != xml.npos; end = xml.find('\n', end + 1))
            _lineEnds.push_back(static_cast<std::ptrdiff_t>(end));
    }

    XmlElement Read()
    {
        pugi::xml_document document;
        const auto result =
            document.load_buffer_inplace(_buffer.data(), _buffer.size(), pugi::parse_default, pugi::encoding_utf8);
        if (!result)
            throw LayoutError(LineAt(result.offset), "XML", result.description());
        const pugi::xml_node root = document.document_element();
        if (const pugi::xml_node second = root.next_sibling())
            throw LayoutError(LineAt(second.offset_debug()), "XML", "a file can only have one root element");
        return Convert(root);
    }

private:
    SourceLine LineAt(std::ptrdiff_t offset) const
    {
        return {_file, static_cast<int>(std::ranges::lower_bound(_lineEnds, offset) - _lineEnds.begin()) + 1};
    }

    XmlElement Convert(pugi::xml_node node) const
    {
        XmlElement element;
        element.tag = node.name();
        element.source = LineAt(node.offset_debug());
        for (const pugi::xml_attribute written : node.attributes()) {
            XmlAttribute attribute{written.name(), written.value(), LineAt(written.name() - _buffer.data())};
            if (element.Find(attribute.name))
                attribute.Fail("given twice");
            element.attributes.push_back(std::move(attribute));
        }

        std::string text;
        for (const pugi::xml_node child : node.children()) {
            if (child.type() == pugi::node_element)
                element.children.push_back(Convert(child));
            else
                text += child.value();
        }
        if (!text.empty())
            element.text = XmlAttribute{"text", WithoutIndentation(text), element.source};
        return element;
    }

    std::string _buffer;
    std::shared_ptr<const std::string> _file;
    std::vector<std::ptrdiff_t> _lineEnds;
};

} // namespace

XmlElement XmlElement::Parse(std::string_view xml, std::string fileName)
{
    return Reader(xml, std::move(fileName)).Read();
}

XmlElement XmlElement::Read(const std::filesystem::path& file)
{
    std::ifstream stream(file, std::ios::binary);
    if (!stream)
        throw LayoutError({std::make_shared<const std::string>(file.string()), 1}, "XML", "the file cannot be read");
    return Parse(std::string(std::istreambuf_iterator<char>(stream), {}), file.string());
}

const XmlAttribute* XmlElement::Find(std::string_view name) const
{
    const auto found = std::ranges::find(attributes, name, &XmlAttribute::name);
    return found == attributes.end() ? nullptr : &*found;
}

const XmlAttribute& XmlElement::Require(std::string_view name) const
{
    if (const XmlAttribute* attribute = Find(name))
        return *attribute;
    Fail("needs the attribute " + std::string(name));
}

void XmlElement::Fail(std::string_view problem) const
{
    throw LayoutError(source, "<" + tag + ">", problem);
}

std::vector<std::string_view> WordsOf(std::string_view value)
{
    std::vector<std::string_view> words;
    for (value = Trimmed(value); !value.empty(); value = Trimmed(value.substr(words.back().size())))
        words.push_back(value.substr(0, value.find_first_of(Blanks)));
    return words;
}

std::vector<std::filesystem::path> XmlFilesIn(const std::filesystem::path& folder)
{
    std::vector<std::filesystem::path> files;
    std::error_code missing;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder, missing)) {
        // The lock files of Emacs also end in .xml, but are symbolic links to nothing, so is_regular_file() leaves them
        // out.
        if (entry.is_regular_file() && entry.path().extension() == ".xml")
            files.push_back(entry.path());
    }
    std::ranges::sort(files);
    return files;
}

} // namespace Engine
