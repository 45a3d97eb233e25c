#pragma once

#include "shared/objects/Information.h"

enum class InformationListMode { Information, Bug, Contents };
const EnumTable& DescribeEnum(InformationListMode);

// The server's notices under the tabs of their list.
class InformationListViewModel {
public:
    using Information = Shared::Objects::Information;

    explicit InformationListViewModel(std::vector<Information> model) : _model(std::move(model)) {}

    std::vector<Information> GetFilteredInformation(InformationListMode mode) const;

private:
    std::vector<Information> _model;
};
