#pragma once

#include <filesystem>

namespace Server {

// The files with which the server proves itself, in PEM form.
struct Certificates {
    std::filesystem::path Roots; // what clients must trust
    std::filesystem::path Certificate;
    std::filesystem::path PrivateKey;

    // Makes them at the first start, and again when one is lost or damaged. They are good for the loopback only, and
    // the root's own key is never written, so that trusting the root vouches for nothing else.
    static Certificates LoadOrMake(const std::filesystem::path& rootsFile, const std::filesystem::path& privateFolder);
};

} // namespace Server
