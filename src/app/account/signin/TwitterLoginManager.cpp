#include "app/account/signin/TwitterLoginManager.h"

REGISTER_COMPONENT(TwitterLoginManager, SNSLoginManagerBase);

Shared::Services::TransferType TwitterLoginManager::TransferType() const
{
    return Shared::Services::TransferType::Twitter;
}
