#pragma once

#include "engine/streams/Timer.h"
#include "shared/services/HomeRecords.h"
#include "ui/carousel/Carousel.h"

// What the server advertises: one banner at a time, which moves on by itself. Its cells are BannerCells.
class BannerCarousel : public Carousel<Shared::Objects::HomeBanner> {
public:
    static constexpr float BannerChangeDurationSeconds = 4;

    void Show(std::vector<Shared::Objects::HomeBanner> banners);

protected:
    void OnStart() override;

private:
    void MoveOnLater();

    Timer _movingOn;
};
