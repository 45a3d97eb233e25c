#pragma once

#include "engine/layout/XmlElement.h"

#include <filesystem>
#include <map>
#include <memory>
#include <string>
#include <vector>

namespace Engine {

// Finds the layout files by name and keeps them parsed. A file's name is its path without the folders that begin in
// lower case, which only keep the files in order: "cards/Popup/Content/CardPopup.xml" is "Popup/Content/CardPopup".
class LayoutLibrary {
public:
    // Begins with content/layouts.
    static LayoutLibrary& Current();

    void AddFolder(std::filesystem::path folder);
    // A layout that lies in no file. It hides a file of the same name.
    void Define(std::string name, XmlElement root);
    // The next use reads the folders again.
    void ForgetFiles();

    // By name or by whole path. Null when there is none; throws when the file is not well formed.
    std::shared_ptr<const XmlElement> Find(std::string_view name);
    bool Has(std::string_view name);
    // For reading on a worker: the file that Find would have to read, and a way to hand in what was read.
    std::optional<std::filesystem::path> UnreadFile(std::string_view name);
    void Keep(std::string_view name, XmlElement root);

    // The names of all files.
    std::vector<std::string> Names();
    const std::vector<std::filesystem::path>& Folders() const { return _folders; }

private:
    struct File {
        std::string name;
        std::filesystem::path path;
        std::shared_ptr<const XmlElement> root;
    };
    using Files = std::map<std::string, std::shared_ptr<File>, std::less<>>;

    const Files& Index();

    std::vector<std::filesystem::path> _folders;
    std::optional<Files> _files;
    std::map<std::string, std::shared_ptr<const XmlElement>, std::less<>> _defined;
};

} // namespace Engine
