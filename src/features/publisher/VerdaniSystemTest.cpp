#include "features/publisher/VerdaniSystem.h"

#include "app/login/LoginSaveData.h"
#include "core/Hash.h"
#include "core/ServiceSettings.h"
#include "engine/app/Clock.h"
#include "engine/audio/testing/TestSounds.h"
#include "engine/layout/Layouts.h"
#include "engine/services/standins/AddressOpenerStandIn.h"
#include "features/publisher/VerdaniVoiceController.h"
#include "net/testing/LoggedInTest.h"

namespace {

using testing::EndsWith;
using testing::HasSubstr;
using testing::Not;
using testing::StartsWith;

class VerdaniSystemTest : public LoggedInTest {
protected:
    VerdaniSystemTest()
    {
        ServiceSettings& settings = ServiceSettings::Instance();
        settings.PublisherSite = "https://p.example";
        settings.PublisherGameCode = "123456";
        settings.PublisherMemberKey = "0123456789";
        settings.PublisherBillingKey = "bbbbbbbbbb";
        settings.PublisherTraceKey = "cccccccccc";
        LoginSaveData::Instance().UpdateToken("tok1");
        Player::Data->Profile->Id = 10001;
        Player::Data->Profile->Nickname = "DJ 音&1*(~)";
        Clock::SetSteppedDate(Date(2024, 12, 31, 23, 30));
    }

    static std::string Unpacked(std::string_view address)
    {
        constexpr std::string_view Start = "https://p.example/VDR_AUTH_WS/authReq.asmx/InfoAuthPay?act=";
        EXPECT_TRUE(address.starts_with(Start));
        return std::string(AsText(FromBase64Url(address.substr(Start.size())).value()));
    }

    static std::string SignatureOf(std::string start) { return ToHex(Md5(AsBytes(start + "2025-01-01 07:30:00"))); }
};

TEST_F(VerdaniSystemTest, TheMemberPageAddressIsSignedAndEscaped)
{
    const std::string address = VerdaniSystem::GetVerdaniMemberURL();
    EXPECT_THAT(address, StartsWith("https://p.example/VDR_AUTH_WS/authReq.asmx/InfoAuthPageV5?action=6&gamecd=123456"
                                    "&accttype=0&account=10001&clientip="));
    EXPECT_THAT(address, HasSubstr("&datetime=2025-01-01+07%3a30%3a00&token=tok1&param1=10001&param2=1&param3=1"
                                   "&param4=DJ+%e9%9f%b3%261*(~)&param5=1&param6="));
    EXPECT_THAT(address,
                EndsWith("&signature=65ea3dddc2dfbc581261beb8b379ab68&channel=Android&os=33&device=Linux+desktop"));
    EXPECT_THAT(address, Not(HasSubstr("&page=0&")));
}

TEST_F(VerdaniSystemTest, ANicknameCannotAddFieldsToTheBillingAddress)
{
    std::string address;
    AddressOpenerStandIn::Instance().OnOpened.Add(Owner::Program(), [&](const auto& url) { address = url; });
    VerdaniSystem::OpenVerdaniBill();
    const std::string query = Unpacked(address);
    EXPECT_THAT(query, HasSubstr("&param4=DJ 音%261*(~)&param5="));
    EXPECT_THAT(query, EndsWith("&page=0&signature=" + SignatureOf("3123456010001tok1bbbbbbbbbb")
                                + "&channel=Android&os=33&device=Linux desktop"));
}

TEST_F(VerdaniSystemTest, TheAddressForCountingInstallationsNeedsNoLogin)
{
    Player::Data->Profile = nullptr;
    const std::string id = VerdaniSystem::GetIDFA();
    const std::string query = Unpacked(VerdaniSystem::VerdaniTrace());
    EXPECT_THAT(query, EndsWith("&token=" + id
                                + "&param1=0000&param2=1&param3=1&param4=&param5=0&param6=0000&page=0"
                                  "&signature="
                                + SignatureOf("1012345600000" + id + "cccccccccc") + "&channel=Android"));
    Await(VerdaniSystem::SendTrace(Owner::Program(), "http://127.0.0.1:1/"));
    EXPECT_FALSE(VerdaniSystem::SendTrace(Owner::Program(), "https://p.example/").IsRunning())
        << "nothing must be sent to a placeholder address";
}

TEST_F(VerdaniSystemTest, ThePublishersVoiceSaysOneOfItsLinesAtRandom)
{
    TestSounds::InstallSheet("voice/publisher",
                             {{.Id = 0, .LengthMs = 5000}, {.Id = 1, .LengthMs = 5000}, {.Id = 2, .LengthMs = 5000}});
    const auto voice =
        Instantiate(Layouts::Parse(R"(<VerdaniVoiceController _cueSheetName="voice/publisher" _cueIds="1 2"/>)"))
            ->Find<Verdani::VerdaniVoiceController>();
    std::set<std::vector<int>> heard;
    for (int time = 0; time < 20; ++time) {
        voice->PlayVerdaniVoiceVoice();
        Step(10);
        heard.insert(TestSounds::PlayingCueIds());
    }
    EXPECT_THAT(heard, testing::ElementsAre(std::vector{1}, std::vector{2}));
}

} // namespace
