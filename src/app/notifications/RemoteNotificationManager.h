#pragma once

// Shows the push messages that arrive while the player is using the game. They appear as banners, one after another.
class RemoteNotificationManager {
public:
    // Starts the push service. Further calls do nothing.
    static void Initialize();

    // For the time of a live. Messages that arrive between the two calls are shown after the second. A banner that is
    // already visible does not disappear early.
    static void StopDisplayNotification();
    static void ResumeDisplayNotification();
};
