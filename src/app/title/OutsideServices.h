#pragma once

// Tells two outside services that the game is being played: the social network, and the service that finds out which
// advertisement has led to an installation.
namespace OutsideServices {

// Only call this when the player has accepted the terms.
void InitSDK();
// For when the game comes back from the background. Reports nothing before the player has accepted the terms.
void ReportResume();

} // namespace OutsideServices
