#pragma once

// Shows the push messages that arrive while the player is using the game. They appear as banners, one after another.
class RemoteNotificationManager {
public:
    // Starts the push service. Further calls do nothing.
    static void Initialize();

    // StopDisplayNotification() holds back all messages that are not visible yet, so that they do not disturb a live.
    // ResumeDisplayNotification() shows them. A banner that is already visible does not disappear early.
    static void StopDisplayNotification();
    static void ResumeDisplayNotification();
};
