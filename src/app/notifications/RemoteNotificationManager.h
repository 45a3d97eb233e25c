#pragma once

// Shows the push messages that arrive while the game is in the foreground, as banners, one after another.
class RemoteNotificationManager {
public:
    // Starts the push service. Further calls do nothing.
    static void Initialize();

    // Used during a live. Messages that arrive meanwhile are shown afterwards. A banner that is already shown stays for
    // its usual time.
    static void StopDisplayNotification();
    static void ResumeDisplayNotification();
};
