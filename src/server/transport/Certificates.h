#pragma once

#include <filesystem>

namespace Server {

// The files with which the server proves its identity, in PEM format.
struct Certificates {
    std::filesystem::path Roots; // the root certificate, which clients must trust
    std::filesystem::path Certificate;
    std::filesystem::path PrivateKey;

    // Returns the stored files. Makes new ones at the first start, and when a file is lost or damaged. The certificate
    // is valid for the loopback only. The root's private key is never stored, so nobody can issue other certificates
    // with this root. That makes it safe for clients to trust the root.
    static Certificates LoadOrMake(const std::filesystem::path& rootsFile, const std::filesystem::path& privateFolder);
};

} // namespace Server
