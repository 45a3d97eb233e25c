#include "engine/layout/LayoutLibrary.h"

#include "core/Installation.h"

namespace Engine {
namespace {

std::string NameOf(const std::filesystem::path& relative)
{
    std::filesystem::path name;
    for (const auto& folder : relative.parent_path()) {
        const char first = folder.string().front();
        if (first < 'a' || first > 'z')
            name /= folder;
    }
    return (name / relative.filename()).generic_string();
}

} // namespace

LayoutLibrary& LayoutLibrary::Current()
{
    static LayoutLibrary library = [] {
        LayoutLibrary first;
        first.AddFolder(ContentFolder() / "layouts");
        return first;
    }();
    return library;
}

void LayoutLibrary::AddFolder(std::filesystem::path folder)
{
    _folders.push_back(std::move(folder));
    ForgetFiles();
}

void LayoutLibrary::Define(std::string name, XmlElement root)
{
    _defined[std::move(name)] = std::make_shared<const XmlElement>(std::move(root));
}

void LayoutLibrary::ForgetFiles()
{
    _files.reset();
}

std::shared_ptr<const XmlElement> LayoutLibrary::Find(std::string_view name)
{
    if (const auto defined = _defined.find(name); defined != _defined.end())
        return defined->second;

    const Files& files = Index();
    const auto found = files.find(name);
    if (found == files.end())
        return nullptr;
    File& file = *found->second;
    if (!file.root)
        file.root = std::make_shared<const XmlElement>(XmlElement::Read(file.path));
    return file.root;
}

bool LayoutLibrary::Has(std::string_view name)
{
    return _defined.contains(name) || Index().contains(name);
}

std::optional<std::filesystem::path> LayoutLibrary::UnreadFile(std::string_view name)
{
    const Files& files = Index();
    const auto found = files.find(name);
    if (_defined.contains(name) || found == files.end() || found->second->root)
        return {};
    return found->second->path;
}

void LayoutLibrary::Keep(std::string_view name, XmlElement root)
{
    if (UnreadFile(name))
        Index().find(name)->second->root = std::make_shared<const XmlElement>(std::move(root));
}

std::vector<std::string> LayoutLibrary::Names()
{
    std::vector<std::string> names;
    for (const auto& [key, file] : Index()) {
        if (key == file->name)
            names.push_back(key);
    }
    return names;
}

const LayoutLibrary::Files& LayoutLibrary::Index()
{
    if (_files)
        return *_files;

    Files files;
    for (const auto& folder : _folders) {
        for (const auto& path : XmlFilesIn(folder)) {
            const auto relative = path.lexically_relative(folder).replace_extension();
            const auto file = std::make_shared<File>(File{NameOf(relative), path, nullptr});
            if (const auto [other, isNew] = files.emplace(file->name, file); !isNew) {
                throw LayoutError({std::make_shared<const std::string>(path.string()), 1}, file->name,
                                  other->second->path.string() + " has the same layout name. Rename one of them");
            }
            files.emplace(relative.generic_string(), file);
        }
    }
    return _files.emplace(std::move(files));
}

} // namespace Engine
