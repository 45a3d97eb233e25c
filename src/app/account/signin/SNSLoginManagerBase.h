#pragma once

#include "engine/scene/Component.h"
#include "shared/services/TransferRecords.h"

// Lets the player sign in at an outside service. This either links the player's game account to the service, or finds
// the game account that was linked earlier and moves it to this device. Usually, the player signs in on a web page in
// the browser. This page then opens a link that sends the result to the game.
//
// The task of an action is cancelled when the player cancels the action, when the next action starts, or when the
// manager's node is destroyed. It fails with an RpcError when the server or the web page refuses the action.
class SNSLoginManagerBase : public Component {
public:
    using SNSDeepLinkData = Shared::Objects::SNSDeepLinkData;

    enum class ActionType { None, Register, Transfer };

    // Adds the manager for this service to the node `owner`.
    static Ref<SNSLoginManagerBase> Create(Shared::Services::TransferType type, Ref<Node> owner);

    virtual Shared::Services::TransferType TransferType() const = 0;
    ActionType CurrentActionType() const { return _actionType; }

    // Links the account to the service. If the game was closed during the sign-in, `continueData` is the result of the
    // sign-in, and the action continues with this result. Otherwise it is empty.
    Task<> DoRegisterAsync(std::optional<SNSDeepLinkData> continueData = {});
    // Moves the linked account to this device. Afterwards, LoginSaveData contains the token of this account. For
    // `continueData`, see DoRegisterAsync().
    Task<> DoTransferAsync(std::optional<SNSDeepLinkData> continueData = {});

    // Unlinks the account from the service.
    Task<> CancelResisterAsync();

    // Shows a sign-in page inside the game, in place of the browser. The result of the page is passed to
    // DeepLinkManager, as if it had come from the browser.
    Task<> ShowWebViewAsync(std::string url);

protected:
    // DoRegisterAsync() and DoTransferAsync() call these functions to let the player sign in. By default, they open the
    // sign-in page in the browser.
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
