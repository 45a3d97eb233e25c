#pragma once

#include "shared/api/Method.h"
#include "shared/objects/Tutorial.h"
#include "shared/objects/UserProfile.h"
#include "shared/services/PresentRecords.h"
#include "shared/services/PurchaseRecords.h"
#include "shared/services/PushNotificationType.h"
#include "shared/services/UserResponse.h"

namespace Shared::Services {

// Returns and changes the player's own data, such as stamina, profile, settings and tutorial phase.
struct IUserService {
    static constexpr Method<std::shared_ptr<UserResponse>()> GetFullUserInfoAsync{"IUserService/GetFullUserInfoAsync"};
    static constexpr Method<int()> GetTodayVoltageDiamondCountAsync{"IUserService/GetTodayVoltageDiamondCountAsync"};
    static constexpr Method<RecoveryVoltageResponse(OrderedMap<int, int> useStocks)> RecoveryVoltageAsync{
        "IUserService/RecoveryVoltageAsync"};
    static constexpr Method<void(std::string nickname)> EditNicknameAsync{"IUserService/EditNicknameAsync"};
    static constexpr Method<void(std::string comment)> EditCommentAsync{"IUserService/EditCommentAsync"};
    static constexpr Method<std::vector<int>(std::vector<int> honorIds)> ChangeHonorAsync{
        "IUserService/ChangeHonorAsync"};
    static constexpr Method<MileageStatus()> GetMileageStatusAsync{"IUserService/GetMileageStatusAsync"};
    static constexpr Method<void(std::vector<int> stampIds)> EditFavoriteStampsAsync{
        "IUserService/EditFavoriteStampsAsync"};
    static constexpr Method<std::vector<ProfileAccessType>()> GetProfileConfigsAsync{
        "IUserService/GetProfileConfigsAsync"};
    static constexpr Method<void(std::vector<ProfileAccessType> disabledTypes)> SetProfileConfigsAsync{
        "IUserService/SetProfileConfigsAsync"};
    static constexpr Method<Objects::TutorialPhase(Objects::TutorialPhase phase)> ProcessTutorialPhaseAsync{
        "IUserService/ProcessTutorialPhaseAsync"};
    static constexpr Method<std::vector<PushNotificationType>()> GetPushNotificationConfigAsync{
        "IUserService/GetPushNotificationConfigAsync"};
    static constexpr Method<void(std::vector<PushNotificationType> disabledTypes)> SetPushNotificationConfigAsync{
        "IUserService/SetPushNotificationConfigAsync"};
};

using UserServiceClient = IUserService;

} // namespace Shared::Services
