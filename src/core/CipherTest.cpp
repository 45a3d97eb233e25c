#include "core/Cipher.h"

#include "core/Hash.h"
#include "core/Serializer.h"

namespace Engine {
namespace {

const Cipher cipher = Cipher::FromKeyText("AAECAwQFBgcICQoLDA0ODw==");
const std::string Iv = "101112131415161718191a1b1c1d1e1f";

TEST(Cipher, EncryptsAndDecryptsKnownMessages)
{
    EXPECT_EQ(ToHex(cipher.Encrypt(Serialize(Nil()), *FromHex(Iv))), Iv + "2c7fa6fb287ea7fbe76e1863c5f803d7");
    EXPECT_EQ(cipher.Decrypt(*FromHex(Iv + "95397F30028B92266003040F2D3A01EC")), Bytes{5});

    // With a longer key, the cipher is AES-192 or AES-256. Each case has a key and the expected first block of the
    // ciphertext, from the examples in NIST SP 800-38A.
    const std::pair<const char*, const char*> cases[] = {
        {"8e73b0f7da0e6452c810f32b809079e562f8ead2522c6b7b", "4f021db243bc633d7178183a9fa071e8"},
        {"603deb1015ca71be2b73aef0857d77811f352c073b6108d72d9810a30914dff4", "f58c4c04d6e5f1ba779eabfb5f7bfbd6"},
    };
    for (const auto& [key, block] : cases) {
        const Bytes message =
            Cipher(*FromHex(key))
                .Encrypt(*FromHex("6bc1bee22e409f96e93d7e117393172a"), *FromHex("000102030405060708090a0b0c0d0e0f"));
        EXPECT_EQ(ToHex(message).substr(32, 32), block);
    }
}

TEST(Cipher, EveryMessageHasItsOwnIvAndAtLeastOneByteOfPadding)
{
    for (const auto& [plainSize, messageSize] : {std::pair(0, 32), {15, 32}, {16, 48}}) {
        const Bytes plain(plainSize, 7);
        const Bytes message = cipher.Encrypt(plain);
        EXPECT_EQ(message.size(), messageSize);
        EXPECT_NE(message, cipher.Encrypt(plain));
        EXPECT_EQ(cipher.Decrypt(message), plain);
    }
}

TEST(Cipher, RefusesBadKeysAndDamagedMessages)
{
    EXPECT_THROW(Cipher(Bytes(20)), CipherError);
    EXPECT_THROW(Cipher::FromKeyText("no key"), CipherError);
    for (const std::string& hex : {Iv.substr(2), Iv, Iv + Iv + "00", Iv + "95397F30028B92266003040F2D3A01ED"})
        EXPECT_THROW(cipher.Decrypt(*FromHex(hex)), CipherError) << hex;
}

TEST(Hash, MatchesKnownDigests)
{
    EXPECT_EQ(ToHex(Sha256(AsBytes("abc"))), "ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad");
    EXPECT_EQ(ToHex(Md5(AsBytes("abc"))), "900150983cd24fb0d6963f7d28e17f72");
    EXPECT_EQ(ToHex(HmacSha256(AsBytes("Jefe"), AsBytes("what do ya want for nothing?"))),
              "5bdcc146bf60754e6a042426089575c75a003f089d2739839dec58b964ec3843");
}

TEST(Base64, EncodesAndDecodesStandardAndUrlAlphabets)
{
    const std::tuple<Bytes, const char*, const char*> cases[] = {
        {{}, "", ""},
        {{0xFB}, "+w==", "-w"},
        {{0xFB, 0xFF}, "+/8=", "-_8"},
        {ToBytes("Option"), "T3B0aW9u", "T3B0aW9u"},
    };
    for (const auto& [bytes, standard, url] : cases) {
        EXPECT_EQ(ToBase64(bytes), standard);
        EXPECT_EQ(ToBase64Url(bytes), url);
        EXPECT_EQ(FromBase64(standard), bytes);
        EXPECT_EQ(FromBase64Url(url), bytes);
    }
    for (const char* text : {"abc", "-_8=", "a===", "ab=c"})
        EXPECT_EQ(FromBase64(text), std::nullopt) << text;
}

} // namespace
} // namespace Engine
