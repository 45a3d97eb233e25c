#include "server/transport/Certificates.h"

#include "core/Files.h"
#include "core/Log.h"

#include <openssl/err.h>
#include <openssl/pem.h>
#include <openssl/x509v3.h>

namespace Server {

namespace {

constexpr long SecondsPerDay = 24 * 60 * 60;
constexpr int ValidDays = 30 * 365;

template <auto Free> struct Releaser {
    void operator()(auto* object) const { Free(object); }
};
using Key = std::unique_ptr<EVP_PKEY, Releaser<EVP_PKEY_free>>;
using X509Certificate = std::unique_ptr<X509, Releaser<X509_free>>;

struct Extension {
    int id;
    const char* value;
};

void Check(bool succeeded)
{
    if (!succeeded)
        throw std::runtime_error("The server's certificates could not be created");
}

// Makes an elliptic-curve key, which takes only a millisecond. An RSA key would delay every test noticeably.
Key MakeKey()
{
    Key key(EVP_EC_gen("P-256"));
    Check(key != nullptr);
    return key;
}

// Without an issuer, the certificate is self-signed.
X509Certificate Issue(const char* name, EVP_PKEY* key, X509* issuer, EVP_PKEY* issuerKey,
                      std::initializer_list<Extension> extensions)
{
    X509Certificate certificate(X509_new());
    X509* made = certificate.get();
    Check(made && X509_set_version(made, X509_VERSION_3) && X509_set_pubkey(made, key));
    Check(ASN1_INTEGER_set(X509_get_serialNumber(made), issuer ? 2 : 1));
    Check(X509_gmtime_adj(X509_getm_notBefore(made), -365 * SecondsPerDay));
    Check(X509_time_adj_ex(X509_getm_notAfter(made), ValidDays, 0, nullptr));
    Check(X509_NAME_add_entry_by_txt(X509_get_subject_name(made), "CN", MBSTRING_ASC,
                                     reinterpret_cast<const unsigned char*>(name), -1, -1, 0));
    if (!issuer)
        issuer = made;
    Check(X509_set_issuer_name(made, X509_get_subject_name(issuer)));

    X509V3_CTX context{};
    X509V3_set_ctx(&context, issuer, made, nullptr, nullptr, 0);
    for (const auto& [id, value] : extensions) {
        const std::unique_ptr<X509_EXTENSION, Releaser<X509_EXTENSION_free>> extension(
            X509V3_EXT_conf_nid(nullptr, &context, id, value));
        Check(extension && X509_add_ext(made, extension.get(), -1));
    }
    Check(X509_sign(made, issuerKey, EVP_sha256()) > 0);
    return certificate;
}

void WritePem(const std::filesystem::path& file, const std::function<int(BIO*)>& write)
{
    const std::unique_ptr<BIO, Releaser<BIO_free>> memory(BIO_new(BIO_s_mem()));
    Check(memory && write(memory.get()));
    char* text = nullptr;
    const long length = BIO_get_mem_data(memory.get(), &text);
    WriteTextFile(file, std::string_view(text, length), FileAccess::OwnerOnly);
}

X509Certificate ReadCertificate(const std::filesystem::path& file)
{
    const std::unique_ptr<BIO, Releaser<BIO_free>> in(BIO_new_file(file.c_str(), "r"));
    return X509Certificate(in ? PEM_read_bio_X509(in.get(), nullptr, nullptr, nullptr) : nullptr);
}

// Whether all three files can be read and belong together.
bool AreWhole(const Certificates& files)
{
    const X509Certificate root = ReadCertificate(files.Roots);
    const X509Certificate server = ReadCertificate(files.Certificate);
    const std::unique_ptr<BIO, Releaser<BIO_free>> in(BIO_new_file(files.PrivateKey.c_str(), "r"));
    const Key key(in ? PEM_read_bio_PrivateKey(in.get(), nullptr, nullptr, nullptr) : nullptr);
    const auto isSigned = [&](const X509Certificate& one) {
        return X509_verify(one.get(), X509_get0_pubkey(root.get())) == 1;
    };
    const bool areWhole = root && server && key && isSigned(root) && isSigned(server)
                          && X509_check_private_key(server.get(), key.get()) == 1;
    ERR_clear_error();
    return areWhole;
}

void Make(const Certificates& files)
{
    const Key rootKey = MakeKey();
    const Key serverKey = MakeKey();
    const auto root = Issue("Yeli local root", rootKey.get(), nullptr, rootKey.get(),
                            {{NID_basic_constraints, "critical,CA:TRUE,pathlen:0"},
                             {NID_key_usage, "critical,keyCertSign"},
                             {NID_subject_key_identifier, "hash"}});
    const auto server = Issue("localhost", serverKey.get(), root.get(), rootKey.get(),
                              {{NID_basic_constraints, "critical,CA:FALSE"},
                               {NID_ext_key_usage, "serverAuth"},
                               {NID_authority_key_identifier, "keyid"},
                               {NID_subject_alt_name, "DNS:localhost,IP:127.0.0.1"}});

    // The roots are deleted first and written last. If the process is killed in between, the next start finds them
    // missing and makes all files anew.
    remove(files.Roots);
    WritePem(files.PrivateKey, [&](BIO* out) {
        return PEM_write_bio_PrivateKey(out, serverKey.get(), nullptr, nullptr, 0, nullptr, nullptr);
    });
    WritePem(files.Certificate, [&](BIO* out) { return PEM_write_bio_X509(out, server.get()); });
    WritePem(files.Roots, [&](BIO* out) { return PEM_write_bio_X509(out, root.get()); });
}

} // namespace

Certificates Certificates::LoadOrMake(const std::filesystem::path& rootsFile,
                                      const std::filesystem::path& privateFolder)
{
    Certificates files{rootsFile, privateFolder / "certificate.pem", privateFolder / "key.pem"};
    if (AreWhole(files))
        return files;
    if (exists(files.Certificate) || exists(files.PrivateKey) || exists(files.Roots))
        LOG_WARNING(
            "The server's certificates are damaged or incomplete, and are made anew. Its guests need the new {}",
            files.Roots.string());
    Make(files);
    return files;
}

} // namespace Server
