#pragma once

#include "engine/scene/Type.h"
#include "engine/streams/Subject.h"
#include "engine/tasks/Task.h"

struct MusicMaster;

// What those who offer a song need of the dialog in which it is bought. The popup content that implements it names it
// among its bases in REGISTER_COMPONENT.
class IMusicSalePopup {
public:
    // Empty while no dialog sells songs.
    static Type ContentType();

    virtual ~IMusicSalePopup() = default;

    // Done when it has opened.
    virtual Task<> ShowAsync(const MusicMaster* music, std::function<void()> onBuy) = 0;
    // The player leaves it for another screen.
    virtual Stream<> OnSceneChanged() const = 0;
};
