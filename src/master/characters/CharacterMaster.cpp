#include "master/characters/CharacterMaster.h"

#include "core/Format.h"
#include "core/RecordTable.h"
#include "master/MasterRegistration.h"
#include "master/cards/CardMaster.h"

static const MasterRegistration<UnitMaster> unitRegistration;
static const MasterRegistration<CharacterMaster> characterRegistration;

const RecordTable<UnitMaster>& UnitMaster::Describe()
{
    static const RecordTable<UnitMaster> table{
        "UnitMaster",
        {0, "Id", &UnitMaster::Id},
        {1, "Name", &UnitMaster::Name},
        {2, "CanTraining", &UnitMaster::CanTraining},
        {3, "Summaries", &UnitMaster::Summaries},
        {4, "MainColorCode", &UnitMaster::MainColorCode},
        {5, "SubColorCode", &UnitMaster::SubColorCode},
        {6, "ShortName", &UnitMaster::ShortName},
        {7, "InitDeckCharacterIds", &UnitMaster::InitDeckCharacterIds},
    };
    return table;
}

const RecordTable<CharacterMaster>& CharacterMaster::Describe()
{
    static const RecordTable<CharacterMaster> table{
        "CharacterMaster",
        {0, "Id", &CharacterMaster::Id},
        {1, "FullName", &CharacterMaster::FullName},
        {2, "FirstName", &CharacterMaster::FirstName},
        {3, "FirstNameEnglish", &CharacterMaster::FirstNameEnglish},
        {4, "UnitPrimaryKey", &CharacterMaster::UnitPrimaryKey, "UnitMaster"},
        {5, "ProfileAnswers", &CharacterMaster::ProfileAnswers},
        {6, "FullNameEnglish", &CharacterMaster::FullNameEnglish},
        {7, "ColorCode", &CharacterMaster::ColorCode},
    };
    return table;
}

const UnitMaster* CharacterMaster::Unit() const
{
    return Follow<UnitMaster>(UnitPrimaryKey);
}

const CharacterMaster* CharacterMaster::CafeStaff()
{
    return Get(811);
}

const CharacterMaster* CharacterMaster::CafeMaster()
{
    return Get(911);
}

bool CharacterMaster::HasCard() const
{
    return CardMaster::Any(
        [this](const CardMaster* card) { return card->CharacterPrimaryKey == Id && card->IsValidTerm(); });
}

std::string CharacterMaster::VoiceFilePath() const
{
    return Format("voice/ondemand/live2d/live2d_{0:D3}", Id);
}

std::string CharacterMaster::StandUpIllustPath() const
{
    return Format("ondemand/character/character_stand_up_{0:D3}.png", Id);
}

std::string CharacterMaster::ProfileImagePath() const
{
    return Format("ondemand/character_profile/character_profile_{0:D3}.jpg", Id);
}

std::string CharacterMaster::CharacterFaceIconPath() const
{
    return Format("ondemand/cloth_scene_icon/character_faceicon_{0}.png", Id);
}

std::string CharacterMaster::CharacterRankHeaderPath() const
{
    return Format("ondemand/character/character_rank_header_{0:D3}.png", Id);
}
