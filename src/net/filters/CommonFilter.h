#pragma once

#include "core/Cipher.h"
#include "core/Hook.h"
#include "net/filters/CallFilter.h"
#include "shared/services/CallHeaders.h"

// Enciphers a call and gives it its headers. From the header of the reply it takes the server's time, the session and
// the revision, whose files are downloaded before the caller gets its result.
class CommonFilter : public CallFilter {
public:
    // Hears what each call has cleared.
    static inline Hook<void(const std::vector<int>& missionIds, const std::vector<int>& achievementIds)> OnCleared;

    explicit CommonFilter(std::string deviceId);

    Task<> SendAsync(std::shared_ptr<CallContext> context, Next next) override;

    // The folder of the current revision on the resource server; empty until a reply has told it.
    const std::string& RevisionHash() const { return _revisionHash; }

    // A session is a secret between us and the server that issued it.
    void ForgetSession() { _requestBase.Session.reset(); }

private:
    void Prepare(CallContext& context) const;
    Shared::Services::ResponseBase ReadHeader(const CallContext& context) const;

    Shared::Services::RequestBase _requestBase;
    std::string _revisionHash;
    Cipher _cipher;
};
