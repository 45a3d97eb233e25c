#pragma once

#include "engine/graphics/Image.h"
#include "shared/services/HomeRecords.h"
#include "ui/carousel/CarouselCell.h"

// The picture of a banner. Some banners have a ribbon across a corner.
class BannerPicture : public Component {
public:
    void Show(const Shared::Objects::HomeBanner& banner);

private:
    Wired<Image> _bannerImage{this, "_bannerImage"};
    Wired<Image> _ribbonImage{this, "_ribbonImage"};
};

class BannerCell : public CarouselCell<Shared::Objects::HomeBanner> {
protected:
    void UpdateContent(const Shared::Objects::HomeBanner& banner) override { _picture->Show(banner); }

private:
    Wired<BannerPicture> _picture{this, "_picture"};
};
