#pragma once

// Reports to two outside services that the game is being played: to the social network, and to a service that finds out
// which advertisements lead to installations.
namespace OutsideServices {

// Only call this after the player has accepted the terms.
void InitSDK();
// Call this when the game comes back from the background. Does nothing before the player has accepted the terms.
void ReportResume();

} // namespace OutsideServices
