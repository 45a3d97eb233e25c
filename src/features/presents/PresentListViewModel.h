#pragma once

#include "engine/streams/Property.h"
#include "shared/services/PresentRecords.h"

class PresentListViewModel {
public:
    // The tabs, from left to right.
    enum class Type { Presents, ReceivedPresents, Deliveries };

    PresentListViewModel(Shared::Services::PresentResponse response, Type type);

    // Adds the presents from the reply to a claim, and selects the first tab. A present that is already here is
    // replaced.
    void Update(const Shared::Services::PresentResponse& response);
    // Returns the presents on the selected tab.
    std::vector<Shared::Objects::Present> GetPresentData() const;

    Property<Type> SelectedType;

private:
    Shared::Services::PresentResponse _response;
};
