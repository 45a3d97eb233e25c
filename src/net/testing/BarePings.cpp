#include "net/testing/BarePings.h"

#include <openssl/ssl.h>

namespace {

using namespace std::string_view_literals;

// An HTTP/2 frame begins with its length in three bytes, its type, its flags, and the number of its stream in four
// bytes.
constexpr std::size_t FrameHeadSize = 9;
constexpr unsigned char PingType = 6;
constexpr unsigned char GoAwayType = 7;
constexpr unsigned char AnswerFlag = 1;

constexpr auto Greeting = "PRI * HTTP/2.0\r\n\r\nSM\r\n\r\n"sv;
constexpr auto EmptySettings = "\0\0\0\4\0\0\0\0\0"sv;
constexpr auto Ping = "\0\0\10\6\0\0\0\0\0any text"sv;

bool Send(BIO* connection, std::string_view bytes)
{
    return BIO_write(connection, bytes.data(), static_cast<int>(bytes.size())) == std::ssize(bytes);
}

bool Receive(BIO* connection, std::span<unsigned char> bytes)
{
    for (std::size_t count = 0; !bytes.empty(); bytes = bytes.subspan(count)) {
        if (!BIO_read_ex(connection, bytes.data(), bytes.size(), &count))
            return false;
    }
    return true;
}

bool ReceiveAnswer(BIO* connection)
{
    for (std::array<unsigned char, FrameHeadSize> head; Receive(connection, head);) {
        const unsigned char type = head[3];
        const unsigned char flags = head[4];
        std::vector<unsigned char> body(head[0] << 16 | head[1] << 8 | head[2]);
        if (type == GoAwayType || !Receive(connection, body))
            return false;
        if (type == PingType && (flags & AnswerFlag))
            return true;
    }
    return false;
}

} // namespace

int CountAnsweredPings(const std::string& address, int pings)
{
    constexpr unsigned char Protocols[] = {2, 'h', '2'};
    const std::unique_ptr<SSL_CTX, decltype(&SSL_CTX_free)> context(SSL_CTX_new(TLS_client_method()), SSL_CTX_free);
    SSL_CTX_set_alpn_protos(context.get(), Protocols, sizeof Protocols);
    const std::unique_ptr<BIO, decltype(&BIO_free_all)> connection(BIO_new_ssl_connect(context.get()), BIO_free_all);
    BIO_set_conn_hostname(connection.get(), address.c_str());
    if (!Send(connection.get(), Greeting) || !Send(connection.get(), EmptySettings))
        throw std::runtime_error("Nobody answers at " + address);

    int answered = 0;
    while (answered < pings && Send(connection.get(), Ping) && ReceiveAnswer(connection.get()))
        ++answered;
    return answered;
}
