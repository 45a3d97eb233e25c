#pragma once

#include "shared/objects/Information.h"

enum class InformationListMode { Information, Bug, Contents };
const EnumTable& DescribeEnum(InformationListMode);

// Holds the server's notices, and returns those that belong on each tab of the list.
class InformationListViewModel {
public:
    using Information = Shared::Objects::Information;

    explicit InformationListViewModel(std::vector<Information> model) : _model(std::move(model)) {}

    std::vector<Information> GetFilteredInformation(InformationListMode mode) const;

private:
    std::vector<Information> _model;
};
