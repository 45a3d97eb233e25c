#include "core/Serializer.h"

#include "core/Files.h"
#include "core/RecordTable.h"

namespace Engine {
namespace {

using testing::HasSubstr;
using testing::ThrowsMessage;

enum class Platform { First, Second };

struct Header {
    std::optional<Bytes> Session;
    Platform Device = Platform::Second;
    std::string Version = "unset";
    std::string DeviceId;

    static const RecordTable<Header>& Describe()
    {
        static const RecordTable<Header> table{
            "Header",
            {0, "Session", &Header::Session},
            {1, "Device", &Header::Device},
            {2, "Version", &Header::Version},
            {3, "DeviceId", &Header::DeviceId},
        };
        return table;
    }
};

struct Shape {
    virtual ~Shape() = default;
    int Id = 0;

    static const UnionTable<Shape>& DescribeUnion();
    static const RecordTable<Shape>& Describe()
    {
        static const RecordTable<Shape> table{"Shape", {0, "Id", &Shape::Id}};
        return table;
    }
};

struct Label {
    virtual ~Label() = default;
    std::string NotStored;
};

// A difficult record: the base whose members are stored is not at the start of the object, and the keys have a gap.
struct Circle : Label, Shape {
    int Radius = 0;
    int Diameter = 0;

    void OnBeforeSerialize() { Radius = Diameter / 2; }
    void OnAfterDeserialize() { Diameter = Radius * 2; }

    static const RecordTable<Circle>& Describe()
    {
        static const RecordTable<Circle> table{"Circle", BaseRecord<Shape>(), {2, "Radius", &Circle::Radius}};
        return table;
    }
};

const UnionTable<Shape>& Shape::DescribeUnion()
{
    static const UnionTable<Shape> table{"Shapes.Shape", {3, UnionCase<Circle>()}};
    return table;
}

struct Sample {
    std::vector<std::int64_t> Integers;
    std::pair<float, double> Reals;
    std::vector<std::string> Texts;
    Bytes Blob;
    std::vector<Date> Dates;
    OrderedMap<std::tuple<int, bool>, std::optional<int>> Map;
    OrderedSet<int> Set;
    std::vector<bool> Flags;
    std::shared_ptr<Sample> Next;

    static const RecordTable<Sample>& Describe()
    {
        static const RecordTable<Sample> table{
            "Sample",
            {0, "Integers", &Sample::Integers},
            {1, "Reals", &Sample::Reals},
            {2, "Texts", &Sample::Texts},
            {3, "Blob", &Sample::Blob},
            {4, "Dates", &Sample::Dates},
            {5, "Map", &Sample::Map},
            {6, "Set", &Sample::Set},
            {7, "Flags", &Sample::Flags},
            {8, "Next", &Sample::Next},
        };
        return table;
    }
};

Bytes Hex(std::string_view text)
{
    return FromHex(text).value();
}

template <class T> T Read(std::string_view hex)
{
    return Deserialize<T>(Hex(hex));
}

TEST(Serializer, OnlyNumbersAndBoolsAreWrittenWithoutAnEnvelope)
{
    EXPECT_EQ(Serialize(5), Hex("05"));
    EXPECT_EQ(Serialize(true), Hex("C3"));
    EXPECT_EQ(Serialize(2.5f), Hex("CA 40200000"));
    EXPECT_EQ(Serialize(Nil()), Hex("92 D4 62 01 C6 00000002 10 C0"));
    EXPECT_EQ(Serialize(Platform{3}), Hex("92 D4 62 01 C6 00000002 10 03"));
    EXPECT_EQ(Serialize(std::optional(3)), Hex("92 D4 62 01 C6 00000002 10 03"));
    EXPECT_EQ(Serialize(Arguments<int, bool>{{5, true}}), Hex("92 D4 62 03 C6 00000004 30 92 05 C3"));
    EXPECT_EQ(Serialize(Header{{}, Platform::Second, "1.0.0", "dev"}),
              Hex("92 D4 62 0D C6 0000000E D0 94 C0 01 A5 312E302E30 A3 646576"));
    EXPECT_THAT(ToHex(Serialize(Bytes(200))), testing::StartsWith("92d562ccca"));
    EXPECT_THAT(ToHex(Serialize(Bytes(300))), testing::StartsWith("92c70362cd012f"));
}

TEST(Serializer, DatesAreWrittenInTheShortestForm)
{
    const std::pair<Date, const char*> cases[] = {
        {Date(), "C7 0C FF 00000000 FFFFFFF1886E0900"},
        {Date(1970, 1, 1), "D6 FF 00000000"},
        {Date(1970, 1, 1, 0, 0, 0, 1), "D7 FF 003D090000000000"},
        {Date(2024, 1, 1), "D6 FF 65920080"},
        {Date(2024, 1, 1, 0, 0, 0, 500), "D7 FF 7735940065920080"},
        {Date(2024, 3, 10, 15), "D6 FF 65EDCAF0"},
        {Date::Max(), "C7 0C FF 3B9AC99C 0000003AFFF4417F"},
    };
    for (const auto& [date, hex] : cases) {
        EXPECT_EQ(SerializePlain(date), Hex(hex)) << date;
        EXPECT_EQ(Read<Date>(hex), date);
    }
}

TEST(Serializer, MissingMembersBecomeZeroAndUnknownOnesAreSkipped)
{
    const auto shorter = Read<Header>("91 C4 00");
    EXPECT_EQ(shorter.Session, Bytes());
    EXPECT_EQ(shorter.Device, Platform::First);
    EXPECT_EQ(shorter.Version, "");

    const auto [longer, after] =
        Read<std::pair<Header, int>>("92 96 C0 63 C0 A1 78 81 01 92 C3 CA00000000 D4 05 00 07");
    EXPECT_EQ(longer.Session, std::nullopt);
    EXPECT_EQ(longer.Device, Platform{99});
    EXPECT_EQ(longer.DeviceId, "x");
    EXPECT_EQ(after, 7);

    EXPECT_EQ(Read<std::shared_ptr<Header>>("C0"), nullptr);
    EXPECT_EQ(Read<Header>("C0").Version, "");
    EXPECT_EQ((Read<Arguments<int, int>>("91 05").Values), std::tuple(5, 0));
    EXPECT_EQ((Read<Arguments<int, int>>("93 05 06 07").Values), std::tuple(5, 6));
}

TEST(Serializer, NumbersAreReadFromAnyEncodingThatFits)
{
    EXPECT_EQ(Read<int>("D3 FFFFFFFF80000000"), INT_MIN);
    EXPECT_EQ(Read<std::uint32_t>("D3 00000000FFFFFFFF"), UINT_MAX);
    EXPECT_EQ(Read<std::uint64_t>("CF FFFFFFFFFFFFFFFF"), UINT64_MAX);
    EXPECT_EQ(Serialize(UINT64_MAX), Hex("CF FFFFFFFFFFFFFFFF"));
    EXPECT_EQ(Read<float>("FD"), -3);
    EXPECT_EQ(Read<float>("CB 4004000000000000"), 2.5f);
    EXPECT_THROW(Read<int>("CE 80000000"), SerializationError);
    EXPECT_THROW(Read<int>("D3 FFFFFFFF7FFFFFFF"), SerializationError);
    EXPECT_THROW(Read<std::uint32_t>("FF"), SerializationError);
    EXPECT_THROW(Read<int>("C0"), SerializationError);
}

TEST(Serializer, AUnionValueIsWrittenWithTheNumberOfItsType)
{
    const auto circle = std::make_shared<Circle>();
    circle->Id = 1;
    circle->Diameter = 10;
    EXPECT_EQ(SerializePlain<std::shared_ptr<Shape>>(circle), Hex("92 D2 00000003 93 01 C0 05"));
    EXPECT_EQ(SerializePlain(std::make_shared<Shape>()), Hex("C0"));

    const auto read = std::dynamic_pointer_cast<Circle>(Read<std::shared_ptr<Shape>>("92 03 93 01 C0 05"));
    ASSERT_TRUE(read);
    EXPECT_EQ(read->Id, 1);
    EXPECT_EQ(read->Diameter, 10);
    EXPECT_EQ(Read<std::shared_ptr<Shape>>("92 04 91 01"), nullptr);
    EXPECT_THAT([] { Read<std::shared_ptr<Shape>>("91 03"); },
                ThrowsMessage<SerializationError>("Invalid Union data was detected. Type:global::Shapes.Shape"));
}

TEST(Serializer, RefusesMalformedAndOversizedData)
{
    const std::pair<const char*, const char*> cases[] = {
        {"", "ends early"},
        {"91 DD FFFFFFFF 01", "ends early"},
        {"93 C0 92 00 00 91 DB 7FFFFFFF 41", "ends early (in Sample.Texts)"},
        {"91 91 A1 41", "Expected an integer, found a text (in Sample.Integers)"},
        {"92 C0 C0", "Expected an array, found nil"},
        {"92 C0 93 00 00 00", "tuple of 2"},
        {"95 C0 92 00 00 C0 C0 91 D6 05 00000000", "Expected a date"},
        {"95 C0 92 00 00 C0 C0 91 C7 0C FF 00000000 7FFFFFFFFFFFFFFF", "date is out of range"},
        {"96 C0 92 00 00 C0 C0 C0 82 92 01 C3 C0 92 01 C3 C0", "key twice"},
        {"92 D4 62 02 C6 00000002 10 C0", "damaged"},
        {"92 D4 62 01 C6 00000003 20 C0 C0", "damaged"},
        {"92 C7 05 62 CE 10000001 C6 00000002 10 C0", "too large"},
        {"C7 07 63 D2 0FFFFFFF 10 C0", "damaged"},
    };
    for (const auto& [hex, message] : cases)
        EXPECT_THAT([&] { Read<Sample>(hex); }, ThrowsMessage<SerializationError>(HasSubstr(message))) << hex;

    Bytes deepButUnknown = Hex("95 C0 00 C0 C0");
    deepButUnknown.resize(100'000, 0x91);
    EXPECT_THAT([&] { Deserialize<Header>(deepButUnknown); }, ThrowsMessage<SerializationError>(HasSubstr("deeply")));

    Sample chain;
    for (int depth = 0; depth < 70; ++depth)
        chain = {.Next = std::make_shared<Sample>(chain)};
    EXPECT_THAT([&] { DeepCopy(chain); }, ThrowsMessage<SerializationError>(HasSubstr("deeply")));
}

TEST(Serializer, ADeepCopySharesNothing)
{
    const Sample original{.Next = std::make_shared<Sample>(Sample{.Set = {3, 1}})};
    const Sample copy = DeepCopy(original);
    EXPECT_TRUE(DeepEquals(copy, original));
    copy.Next->Set.insert(2);
    EXPECT_FALSE(DeepEquals(copy, original));
}

// A Python program that checks our format. It unpacks the file "ours", which the test has written, and compares it byte
// by byte with its own MessagePack of the same values. Then it writes these values to three files: without compression,
// as several blocks, and as a single block.
constexpr const char* Peer = R"(
import lz4.block, msgpack, struct
from msgpack import ExtType, Timestamp, packb

edges = [s * 2**b + d for b in (0, 5, 7, 8, 15, 16, 31, 32, 62) for s in (1, -1) for d in (-1, 0)]
plain = b''.join([
    b'\x99', packb(edges), b'\x92', packb(0.1, use_single_float=True), packb(0.1),
    packb(['', '夜' * 10, 'a' * 31, 'a' * 32, 'a' * 256, 'a' * 65536]), packb(bytes(range(256)) * 5000),
    packb([Timestamp(-1, 500000000), Timestamp(2**32), Timestamp(2**34)]),
    packb({(9, True): None, (2, False): 4}), packb(list(range(70000))), packb([True, False]), packb(None)])

lengths, *blocks = msgpack.unpackb(open('ours', 'rb').read())
sizes = msgpack.Unpacker()
sizes.feed(lengths.data)
assert lengths.code == 98 and len(blocks) > 1
assert b''.join(lz4.block.decompress(b, uncompressed_size=n) for n, b in zip(sizes, blocks)) == plain

squeeze = lambda data: lz4.block.compress(data, store_size=False)
cuts = [plain[:1], plain[1:8], plain[8:70001], plain[70001:]]
open('plain', 'wb').write(plain)
open('blocks', 'wb').write(packb([ExtType(98, b''.join(packb(len(c)) for c in cuts))] + [squeeze(c) for c in cuts]))
open('single', 'wb').write(packb(ExtType(99, b'\xd2' + struct.pack('>i', len(plain)) + squeeze(plain))))
)";

TEST(Serializer, AnotherImplementationCanReadAndWriteTheSameData)
{
    Sample sample{
        .Reals = {0.1f, 0.1},
        .Texts = {"", "夜夜夜夜夜夜夜夜夜夜"},
        .Dates = {Date(1969, 12, 31, 23, 59, 59, 500), Date::FromUnixSeconds(1LL << 32),
                  Date::FromUnixSeconds(1LL << 34)},
        .Map = {{{9, true}, std::nullopt}, {{2, false}, 4}},
        .Flags = {true, false},
    };
    for (const int bits : {0, 5, 7, 8, 15, 16, 31, 32, 62})
        for (const std::int64_t edge : {1LL << bits, -(1LL << bits)})
            sample.Integers.insert(sample.Integers.end(), {edge - 1, edge});
    for (const int length : {31, 32, 256, 65536})
        sample.Texts.emplace_back(length, 'a');
    for (int index = 0; index < 256 * 5000; ++index)
        sample.Blob.push_back(index);
    for (int number = 0; number < 70'000; ++number)
        sample.Set.insert(number);

    const TemporaryFolder folder;
    WriteFile(folder.Path() / "ours", Serialize(sample));
    WriteTextFile(folder.Path() / "peer.py", Peer);
    std::filesystem::current_path(folder.Path());
    ASSERT_EQ(std::system("/usr/bin/python3 -E peer.py"), 0);

    for (const char* name : {"plain", "blocks", "single"})
        EXPECT_TRUE(DeepEquals(Deserialize<Sample>(ReadFile(name).value()), sample)) << name;
}

} // namespace
} // namespace Engine
