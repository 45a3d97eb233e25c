#include "server/calls/Routes.h"
#include "shared/api/ICharacterService.h"

namespace Server {

namespace {

const Service service([](Routes& routes) {
    routes.AnswerEmpty(Shared::Services::ICharacterService::PurchaseClothAsync);
});

} // namespace

} // namespace Server
