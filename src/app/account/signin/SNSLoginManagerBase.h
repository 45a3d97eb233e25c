#pragma once

#include "engine/scene/Component.h"
#include "shared/services/TransferRecords.h"

// Links the account to an outside one, or brings the account that is linked to this device. The player signs in on a
// page in the browser, whose result comes back in a link.
//
// An action ends as cancelled when the player backs out, when the next one starts, and with the manager's node. What
// the server or the page refuses is an RpcError.
class SNSLoginManagerBase : public Component {
public:
    using SNSDeepLinkData = Shared::Objects::SNSDeepLinkData;

    enum class ActionType { None, Register, Transfer };

    // Puts the manager of that service on the node.
    static Ref<SNSLoginManagerBase> Create(Shared::Services::TransferType type, Ref<Node> owner);

    virtual Shared::Services::TransferType TransferType() const = 0;
    ActionType CurrentActionType() const { return _actionType; }

    // With `continueData` they go on from a result that has arrived after the program was started anew.
    Task<> DoRegisterAsync(std::optional<SNSDeepLinkData> continueData = {});
    // When it is done, the login data holds the token of the account that was taken over.
    Task<> DoTransferAsync(std::optional<SNSDeepLinkData> continueData = {});

    // Removes the link.
    Task<> CancelResisterAsync();

    // Shows a sign-in page inside the game instead of in the browser. Its result goes the way of any link's.
    Task<> ShowWebViewAsync(std::string url);

protected:
    // How an action starts; unless a service knows better, in the browser.
    virtual Task<> RegisterAsync() { return ShowAuthBrowserAsync(); }
    virtual Task<> TransferAsync() { return ShowAuthBrowserAsync(); }

    Task<> ShowAuthBrowserAsync();
    Task<> ShowRegisterOverwriteConfirmationPopup(Shared::Services::TransferUserInfo userInfo);
    Task<> ShowTransferConfirmationPopup(Shared::Services::TransferUserInfo userInfo);

private:
    Task<> RunAsync(ActionType action, std::optional<SNSDeepLinkData> continueData);
    Task<> OnCallbackFromAuthBrowserAsync(SNSDeepLinkData result);

    ActionType _actionType = ActionType::None;
    Task<> _action;
};
