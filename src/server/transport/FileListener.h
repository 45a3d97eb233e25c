#pragma once

#include <filesystem>
#include <functional>
#include <map>
#include <optional>
#include <string>

namespace Server {

class Faults;
struct Certificates;

using PageParameters = std::map<std::string, std::string>;

struct FileSite {
    // GET /resources/PATH sends the file PATH of this folder.
    std::filesystem::path Resources;

    // Called for every other address, on a thread of the listener. Returns HTML, or nothing for "not found".
    std::function<std::optional<std::string>(const std::string& path, const PageParameters&)> MakePage;

    static constexpr std::string_view ResourcesPath = "/resources";
};

// Starts to answer HTTPS requests on the loopback, in the background and until the process ends. Returns the port; with
// `port` 0 the system chooses it.
int ListenForDownloads(const Certificates& certificates, int port, FileSite site, Faults& faults);

} // namespace Server
