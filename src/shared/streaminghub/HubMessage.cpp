#include "shared/streaminghub/HubMessage.h"

namespace Shared::StreamingHub {

namespace {

constexpr std::size_t UnnumberedLength = 2;
constexpr std::size_t NumberedLength = 3;
constexpr std::size_t ErrorLength = 4;

template <class T> T ReadNext(MessagePackReader& reader)
{
    T value{};
    ReadValue(reader, CodecOf<T>(), &value);
    return value;
}

} // namespace

Bytes HubMessage::Write() const
{
    MessagePackWriter writer;
    writer.WriteArrayHeader(Error ? ErrorLength : MessageId ? NumberedLength : UnnumberedLength);
    if (MessageId)
        writer.WriteInteger(*MessageId);
    if (Error) {
        writer.WriteInteger(Error->Status);
        writer.WriteText(Error->Detail);
        writer.WriteNil();
    } else {
        writer.WriteInteger(MethodId);
        writer.WriteRaw(Value);
    }
    return writer.Take();
}

void HubMessage::Read(ByteView bytes)
{
    MessagePackReader reader(bytes);
    const std::size_t length = reader.ReadArrayHeader();
    if (length == NumberedLength || length == ErrorLength)
        MessageId = ReadNext<std::int32_t>(reader);
    if (length == ErrorLength) {
        Error = Failure{ReadNext<int>(reader), ReadNext<std::string>(reader)};
    } else {
        MethodId = ReadNext<std::int32_t>(reader);
        Value.assign(reader.Rest().begin(), reader.Rest().end());
    }
}

} // namespace Shared::StreamingHub
