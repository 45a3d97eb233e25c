#include "features/map/MapModel.h"

#include "framework/PerLogin.h"

namespace {

PerLogin<std::shared_ptr<MapModel>> instance;

} // namespace

std::shared_ptr<MapModel> MapModel::Instance()
{
    if (!*instance)
        *instance = std::make_shared<MapModel>();
    return *instance;
}

void MapModel::DeleteInstance()
{
    instance->reset();
}
