#include "app/errors/ErrorLogGenerator.h"
#include "app/errors/ErrorLogSaveData.h"
#include "app/errors/MaskSecrets.h"
#include "engine/testing/EngineTest.h"

#include <thread>

namespace {

using testing::ElementsAre;

class ErrorLogTest : public EngineTest {
protected:
    ErrorLogTest() { ErrorLogGenerator::StartErrorLogging(); }

    std::vector<std::string> StoredMessages()
    {
        TakeErrors();
        const auto stored = ErrorLogSaveData::Load();
        std::vector<std::string> messages;
        for (const ErrorLog& entry : stored.Logs())
            messages.push_back(entry.Log);
        return messages;
    }
};

TEST_F(ErrorLogTest, KeepsTheLastTenErrors)
{
    ErrorLogGenerator::StartErrorLogging();
    for (int number = 1; number <= 11; ++number)
        LOG_ERROR("{}", number);
    EXPECT_THAT(StoredMessages(), ElementsAre("2", "3", "4", "5", "6", "7", "8", "9", "10", "11"));
}

TEST_F(ErrorLogTest, StoresErrorsOfUnawaitedTasksButNoWarnings)
{
    Log::SetLevel(LogLevel::Warning);
    LOG_WARNING("warned");
    std::thread([] { LOG_ERROR("elsewhere"); }).join();
    FailedTask(std::make_exception_ptr(std::runtime_error("forgotten"))).Forget();
    EXPECT_THAT(StoredMessages(), ElementsAre("forgotten"));
}

TEST_F(ErrorLogTest, ADamagedLogIsReplacedByANewLog)
{
    Preferences::Set(ErrorLogSaveData::SaveDataKey(), "torn");
    LOG_ERROR("password=hunter22 was refused");
    EXPECT_THAT(StoredMessages(), ElementsAre("password=*** was refused"));
}

TEST_F(ErrorLogTest, AnEntryOmitsUselessStackFrames)
{
    const ErrorLog entry("Broken", "  at Open [0x00000] in <00000000000000000000000000000000>:0\n"
                                   "  at Engine::Detail::Resume [0x1]\n"
                                   "std::_Function_handler [0x2]\n"
                                   "  at Press [0x3]\n"
                                   "--- End of stack trace from before ---\n"
                                   "  at main");
    EXPECT_EQ(entry.ToString(), "Broken\n\n[Date]" + StartDate().ToString("yyyy/M/d")
                                    + " 12:00:00\n[Scene]\n[UserId]-1\n\n  at Open\n  at Press [0x3]");
}

TEST(MaskSecrets, HidesSecretsAndLeavesTheRest)
{
    const std::pair<const char*, const char*> cases[] = {
        {"r2vx://open?p=lAHN+/BN==&sns=kwEC#x next", "r2vx://open?p=***&sns=*** next"},
        {R"({"UserToken": "abc", "Id": 5})", R"({"UserToken": "***", "Id": 5})"},
        {"代碼 7KQ2M9XWD4HT8RZB 不對", "代碼 *** 不對"},
        {"代碼 HWQZMRXDKTNBVJPF 不對", "代碼 *** 不對"},
        {"no user for 3q2-7wEr_TyU8iOp1aSdFgHjK5lZxCvB0nM4", "no user for ***"},
        {"The token is unknown: step=3", "The token is unknown: step=3"},
        {"IUserService/GetFullUserInfoAsync card_chara_000114001_0.jpg",
         "IUserService/GetFullUserInfoAsync card_chara_000114001_0.jpg"},
        {"p=", "p="},
    };
    for (const auto& [text, masked] : cases)
        EXPECT_EQ(MaskSecrets(text), masked);
}

} // namespace
