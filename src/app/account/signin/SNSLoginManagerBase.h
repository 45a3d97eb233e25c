#pragma once

#include "engine/scene/Component.h"
#include "shared/services/TransferRecords.h"

// Links the game account to an account of an outside service, or moves the game account that is linked there to this
// device. For this, the player signs in on a web page in the browser, which then opens a link that brings the result
// back to the game.
//
// An action ends as cancelled when the player cancels it, when the next action starts, and when the manager's node is
// destroyed. When the server or the web page refuses it, it fails with an RpcError.
class SNSLoginManagerBase : public Component {
public:
    using SNSDeepLinkData = Shared::Objects::SNSDeepLinkData;

    enum class ActionType { None, Register, Transfer };

    // Adds the manager for this service to the node.
    static Ref<SNSLoginManagerBase> Create(Shared::Services::TransferType type, Ref<Node> owner);

    virtual Shared::Services::TransferType TransferType() const = 0;
    ActionType CurrentActionType() const { return _actionType; }

    // Links the account to the service. If the game has been started again while the player was signing in,
    // `continueData` is the result of the sign-in, and the action goes on from there.
    Task<> DoRegisterAsync(std::optional<SNSDeepLinkData> continueData = {});
    // Moves the linked account to this device. When the task is done, LoginSaveData has the token of that account.
    // `continueData` is used as above.
    Task<> DoTransferAsync(std::optional<SNSDeepLinkData> continueData = {});

    // Unlinks the account from the service.
    Task<> CancelResisterAsync();

    // Shows a sign-in page inside the game instead of in the browser. The page's result goes to DeepLinkManager, like
    // that of any other link.
    Task<> ShowWebViewAsync(std::string url);

protected:
    // These two start an action. A service that has its own way to sign in overrides them.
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
