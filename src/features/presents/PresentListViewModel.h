#pragma once

#include "engine/streams/Property.h"
#include "shared/services/PresentRecords.h"

// What the present box holds, and which of its tabs is shown.
class PresentListViewModel {
public:
    // In the order of the tabs.
    enum class Type { Presents, ReceivedPresents, Deliveries };

    PresentListViewModel(Shared::Services::PresentResponse response, Type type);

    // Takes in the reply to a claim.
    void Update(const Shared::Services::PresentResponse& response);
    // Those of the selected tab.
    std::vector<Shared::Objects::Present> GetPresentData() const;

    Property<Type> SelectedType;

private:
    Shared::Services::PresentResponse _response;
};
