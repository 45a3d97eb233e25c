#pragma once

// Numbers that must be the same on client and server, and that no master table can change.

namespace Shared::Consts {

struct LiveConsts {
    static constexpr int MedleyMusicCount = 4;
    static constexpr int DefaultUseVoltageCount = 1;
    static constexpr int MaxMultiplierVoltageCount = 5;
    static constexpr float FeverMultiplier = 2;
    static constexpr float DJSimulatorMinimumSeconds = 120; // how long a session must last to bring its reward
    static constexpr int TotalSkillCount = 5;
};

struct TimeConsts {
    // The hour at which the game's day begins. It must be equal to GameLogicHours in the table CommonValueMaster.
    static constexpr int MidnightEndHour = 6;
};

struct MusicShopConsts {
    static constexpr int MaxWishlistCount = 4;
};

struct PurchaseConsts {
    static constexpr int R2XPassId = 1;
    static constexpr int LivePassId = 99;
    static constexpr const char* PassName(int id) { return id == LivePassId ? "LIVE PASS" : "R2XPASS"; }
};

struct TransferConsts {
    static constexpr int TransferCodeLength = 16;
    static constexpr int TransferPasswordMinLength = 8;
    static constexpr int TransferPasswordMaxLength = 16;
};

} // namespace Shared::Consts
