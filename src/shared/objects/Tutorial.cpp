#include "shared/objects/Tutorial.h"

namespace Shared::Objects {

const EnumTable& DescribeEnum(TutorialPhase)
{
    using enum TutorialPhase;
    static const EnumTable table{
        {None, "None"},
        {Start, "Start"},
        {FinishNameInput, "FinishNameInput"},
        {FinishLive, "FinishLive"},
        {FinishAssistOption, "FinishAssistOption"},
        {FinishCardUpgrade, "FinishCardUpgrade"},
        {FinishUnitStory, "FinishUnitStory"},
        {FinishGacha, "FinishGacha"},
        {FinishBeginning, "FinishBeginning"},
        {StartClub, "StartClub"},
        {FinishCustomize, "FinishCustomize"},
        {FinishSetlist, "FinishSetlist"},
        {FinishMusicShop, "FinishMusicShop"},
    };
    return table;
}

const EnumTable& DescribeEnum(TutorialActionType)
{
    using enum TutorialActionType;
    static const EnumTable table{
        {PlayTutorialWithDownload, "PlayTutorialWithDownload"},
        {ReadFirstStory, "ReadFirstStory"},
        {SelectInitializeAssistMode, "SelectInitializeAssistMode"},
        {SelectTutorialMusic, "SelectTutorialMusic"},
        {StartTutorialLive, "StartTutorialLive"},
        {ReadStoryAssistConfig, "ReadStoryAssistConfig"},
        {SelectAssistMode, "SelectAssistMode"},
        {CloseMissionHelp, "CloseMissionHelp"},
        {ReadUnitTeaser, "ReadUnitTeaser"},
        {CloseTeaser, "CloseTeaser"},
        {ReadUnitStory, "ReadUnitStory"},
        {PlayTeaserMovie, "PlayTeaserMovie"},
        {BackUnitStory, "BackUnitStory"},
        {ReadStoryAfterGacha, "ReadStoryAfterGacha"},
    };
    return table;
}

bool TutorialPhaseExtensions::IsNeedUpdate(TutorialPhase current, TutorialPhase newPhase)
{
    return Update(current, newPhase) != current;
}

TutorialPhase TutorialPhaseExtensions::Update(TutorialPhase current, TutorialPhase newPhase)
{
    if (current == TutorialPhase::None || newPhase == TutorialPhase::None)
        return TutorialPhase::None;
    return std::max(current, newPhase);
}

bool TutorialPhaseExtensions::IsMainTutorialEnded(TutorialPhase phase)
{
    return phase == TutorialPhase::None || phase >= TutorialPhase::FinishBeginning;
}

} // namespace Shared::Objects
