#pragma once

// For the home screen: tells of the slots of decks, the episodes and the limits of parameters that have opened since it
// last asked. The first time after a login it only takes note. Ends as cancelled when the player goes to fill the slots
// or to read.
Task<> ShowGrowthUnlocksAsync();
