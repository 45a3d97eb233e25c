#pragma once

#include "engine/layout/XmlElement.h"

#include <filesystem>
#include <map>
#include <memory>
#include <string>
#include <vector>

namespace Engine {

// Finds layout files by name, and caches them once they are parsed. The name is the file's path without its ending, and
// without the folders that begin in lower case: "cards/Popup/Content/CardPopup.xml" has the name
// "Popup/Content/CardPopup". Such folders only keep the files in order.
class LayoutLibrary {
public:
    // The library of all screens, popups and parts. At first its only folder is content/layouts.
    static LayoutLibrary& Current();

    void AddFolder(std::filesystem::path folder);
    // Adds a layout that has no file. It is found in place of a file of the same name.
    void Define(std::string name, XmlElement root);
    // Drops everything that was read from files. After that, the next function that needs a file searches the folders
    // again.
    void ForgetFiles();

    // Returns a layout by its name, or by its whole path below the folder, such as "cards/Popup/Content/CardPopup".
    // Null when there is no such layout. Throws when the file is not well formed.
    std::shared_ptr<const XmlElement> Find(std::string_view name);
    bool Has(std::string_view name);
    // These two let a worker thread read a file. UnreadFile() returns the file that Find() would have to read, if there
    // is one and it is not cached yet. Keep() puts the parsed file into the cache.
    std::optional<std::filesystem::path> UnreadFile(std::string_view name);
    void Keep(std::string_view name, XmlElement root);

    // The names of all layouts that have a file. Those from Define() are left out.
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
