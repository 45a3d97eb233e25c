#pragma once

#include "engine/streams/Timer.h"
#include "shared/services/HomeRecords.h"
#include "ui/carousel/Carousel.h"

// Shows the server's banners one at a time, and moves on to the next one by itself. Its cells are BannerCells.
class BannerCarousel : public Carousel<Shared::Objects::HomeBanner> {
public:
    static constexpr float BannerChangeDurationSeconds = 4;

    void Show(std::vector<Shared::Objects::HomeBanner> banners);
    // Lets the arrow keys change the banner, but only while a banner has the focus. At all other times, the arrow keys
    // move the focus from one widget of the home screen to the next.
    bool OnKey(KeyStroke stroke) override;

protected:
    void OnStart() override;

private:
    void RestartTimer();

    Timer _timer;
};
