#pragma once

// Keeps the errors of the main thread in ErrorLogSaveData.
class ErrorLogGenerator {
public:
    // For the rest of the program; a second call changes nothing.
    static void StartErrorLogging();
};
