#pragma once

// Tells the social network and the install attribution that the game is being played.
namespace OutsideServices {

// Only for a player who has accepted the terms.
void InitSDK();
// The game has come back from the background. Nobody hears of it before the terms are accepted.
void ReportResume();

} // namespace OutsideServices
