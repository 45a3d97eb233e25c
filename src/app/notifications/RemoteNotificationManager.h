#pragma once

// Shows the push messages that arrive while the game is in front as banners, one after another.
class RemoteNotificationManager {
public:
    // Starts the push service. Further calls do nothing.
    static void Initialize();

    // For the time of a live. Messages wait meanwhile; a banner that is shown already stays for its time.
    static void StopDisplayNotification();
    static void ResumeDisplayNotification();
};
