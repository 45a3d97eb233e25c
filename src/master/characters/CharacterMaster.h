#pragma once

#include "master/MasterBase.h"
#include "shared/ClientTypes.h"

// A band, which the code calls a unit. The characters are its members.
struct UnitMaster : MasterBase<int, UnitMaster> {
    int Id = 0;
    std::string Name;
    bool CanTraining = false;           // whether the band has levels and a logo
    std::vector<std::string> Summaries; // one for each season of the band's story
    std::string MainColorCode;
    std::string SubColorCode;
    std::string ShortName;
    std::vector<int> InitDeckCharacterIds;

    // The index of the band in lists with one entry for each band, such as logos or sounds. All bands for which
    // CanTraining is false share index 0.
    int ImageIndex() const { return CanTraining ? Id : 0; }
    // Only the client has this function.
    Color GetUnitColor() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<UnitMaster>& Describe();
};

// A character: a member of a band, or another person of the town.
struct CharacterMaster : MasterBase<int, CharacterMaster> {
    int Id = 0;
    std::string FullName;
    std::string FirstName;
    std::string FirstNameEnglish;
    int UnitPrimaryKey = 0;
    std::vector<std::string> ProfileAnswers;
    std::string FullNameEnglish;
    std::string ColorCode;

    const UnitMaster* Unit() const;

    // The two characters who host the mission screens.
    static const CharacterMaster* CafeStaff();
    static const CharacterMaster* CafeMaster();

    // Whether the character has a card that is within its term now.
    bool HasCard() const;

    std::string VoiceFilePath() const;
    std::string StandUpIllustPath() const;
    std::string ProfileImagePath() const;
    std::string CharacterFaceIconPath() const;
    std::string CharacterRankHeaderPath() const;

    // Only the client has these functions.
    TextureTask LoadCharacterIconImageAsync() const;
    TextureTask LoadCharacterRankHeaderAsync() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<CharacterMaster>& Describe();
};
