#include "framework/appbase/ProcessMissionSaveData.h"

#include "core/RecordTable.h"
#include "engine/testing/EngineTest.h"
#include "net/ApiClient.h"
#include "net/testing/TestServer.h"

using Shared::Services::MissionTarget;
using testing::ElementsAre;

namespace {

struct Looks : ProcessMissionSaveData<Looks> {
    float NoteSize = 1;
    int Design = 0;
    bool Mirror = false;
    int Volume = 5;

    static std::vector<MissionTargetAttribute<Looks>> MissionTargets()
    {
        return {
            {&Looks::NoteSize, MissionTarget::ChangeLiveSettings},
            {&Looks::Design, MissionTarget::ChangeNoteDesign},
            {&Looks::Mirror, MissionTarget::ChangeLiveSettings},
        };
    }

    static const RecordTable<Looks>& Describe()
    {
        static const RecordTable<Looks> table{
            "Looks",
            {"NoteSize", &Looks::NoteSize},
            {"Design", &Looks::Design},
            {"Mirror", &Looks::Mirror},
            {"Volume", &Looks::Volume},
        };
        return table;
    }
};

using ProcessMissionSaveDataTest = EngineTest;

TEST_F(ProcessMissionSaveDataTest, TwoChangedSettingsForTheSameMissionCountOnce)
{
    EXPECT_THAT((Looks{.NoteSize = 2, .Design = 1, .Mirror = true}.GetChangedTargets({})),
                ElementsAre(MissionTarget::ChangeLiveSettings, MissionTarget::ChangeNoteDesign));
    EXPECT_THAT(Looks{.Volume = 0}.GetChangedTargets({}), ElementsAre());
}

TEST_F(ProcessMissionSaveDataTest, AChangedSettingIsSavedBeforeTheServerIsTold)
{
    TestServer server;
    Await(ApiClient::InitializeAsync());
    server.TakeCalls();
    server.Command("fail ProcessMissionAsync 102");

    const Looks looks{.Design = 2};
    EXPECT_THROW(Await(looks.SaveAndProcessMissionAsync()), RpcError);
    EXPECT_EQ(Looks::Load().Design, 2);
    Await(looks.SaveAndProcessMissionAsync());
    EXPECT_THAT(server.TakeCalls(), ElementsAre("IMissionService/ProcessMissionAsync"));
}

TEST_F(ProcessMissionSaveDataTest, SavingReplacesADamagedEntry)
{
    Preferences::Set(Looks::SaveDataKey(), "damaged");
    Await(Looks{.Volume = 9}.SaveAndProcessMissionAsync());
    EXPECT_EQ(Looks::Load().Volume, 9);
}

} // namespace
