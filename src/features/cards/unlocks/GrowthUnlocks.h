#pragma once

// For the home screen: tells of the limits of parameters and the slots of decks that have opened since it last asked.
// The first time after a login it only takes note.
Task<> ShowGrowthUnlocksAsync();
