#pragma once

#include "master/MasterBase.h"
#include "shared/ClientTypes.h"

// A band.
struct UnitMaster : MasterBase<int, UnitMaster> {
    int Id = 0;
    std::string Name;
    bool CanTraining = false;           // it has levels and a logo
    std::vector<std::string> Summaries; // by season
    std::string MainColorCode;
    std::string SubColorCode;
    std::string ShortName;
    std::vector<int> InitDeckCharacterIds;

    // Of its logo. Those that cannot be trained share the first.
    int ImageIndex() const { return CanTraining ? Id : 0; }
    // Client only.
    Color GetUnitColor() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<UnitMaster>& Describe();
};

// A person.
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

    // The hosts of the mission screens.
    static const CharacterMaster* CafeStaff();
    static const CharacterMaster* CafeMaster();

    // Whether any of their cards is out.
    bool HasCard() const;

    std::string VoiceFilePath() const;
    std::string StandUpIllustPath() const;
    std::string ProfileImagePath() const;
    std::string CharacterFaceIconPath() const;
    std::string CharacterRankHeaderPath() const;

    // Client only.
    TextureTask LoadCharacterIconImageAsync() const;
    TextureTask LoadCharacterRankHeaderAsync() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<CharacterMaster>& Describe();
};
