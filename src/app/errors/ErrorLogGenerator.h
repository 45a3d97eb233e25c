#pragma once

// Keeps the errors that are logged on the main thread, by saving them to ErrorLogSaveData.
class ErrorLogGenerator {
public:
    // Saves errors from now until the program ends. A second call changes nothing.
    static void StartErrorLogging();
};
