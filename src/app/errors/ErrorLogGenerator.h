#pragma once

// Saves the errors that are logged on the main thread to ErrorLogSaveData.
class ErrorLogGenerator {
public:
    // From now on, errors are saved. Further calls change nothing.
    static void StartErrorLogging();
};
