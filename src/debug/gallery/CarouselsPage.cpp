#include "debug/gallery/PlaceCarousels.h"
#include "debug/gallery/ReportingPage.h"
#include "ui/tabs/Tab.h"
#include "ui/tabs/ToggleExtensions.h"

namespace {

// The gallery page for carousels. Its tabs change how many items the carousels have.
class CarouselsPage : public ReportingPage {
    void OnStart() override
    {
        const auto counts = _counts->Create({"7 個", "3 個", "1 個", "沒有"});
        ToggleExtensions::OnSelectChanged(counts).Subscribe(this, [this](int tab) {
            for (const auto& carousel : GetNode()->FindAll<Carousel<CarouselPlace>>())
                carousel->SetData(CarouselPlaces(std::array{7, 3, 1, 0}.at(tab)));
        });

        for (const auto& carousel : GetNode()->FindAll<Carousel<CarouselPlace>>()) {
            const std::string name = carousel->GetNode()->Name();
            carousel->OnSelectedChanged().Skip(1).Subscribe(
                this, [this, name](int index) { Report(fmt::format("{}: {}", name, index)); });
            carousel->OnClickedSelectedCell().Subscribe(
                this, [this, name](int index) { Report(fmt::format("{}: opens {}", name, index)); });
        }
    }

    Wired<Tab> _counts{this, "_counts"};
};

} // namespace

REGISTER_COMPONENT(CarouselsPage, ReportingPage);
