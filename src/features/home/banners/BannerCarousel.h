#pragma once

#include "engine/streams/Timer.h"
#include "shared/services/HomeRecords.h"
#include "ui/carousel/Carousel.h"

// What the server advertises: one banner at a time, which moves on by itself. Its cells are BannerCells.
class BannerCarousel : public Carousel<Shared::Objects::HomeBanner> {
public:
    static constexpr float BannerChangeDurationSeconds = 4;

    void Show(std::vector<Shared::Objects::HomeBanner> banners);
    // Only while a banner has the focus, for the arrows lead through all of home.
    bool OnKey(KeyStroke stroke) override;

protected:
    void OnStart() override;

private:
    void MoveOnLater();

    Timer _movingOn;
};
