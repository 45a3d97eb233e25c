#include "assets/requests/RequestRecords.h"

#include "core/RecordTable.h"

namespace Orvel::Network {

const RecordTable<CommonRequest>& CommonRequest::Describe()
{
    static const RecordTable<CommonRequest> table{
        "CommonRequest",
        {0, "UserId", &CommonRequest::UserId},
        {1, "ApplicationVersion", &CommonRequest::ApplicationVersion},
        {2, "UnixTime", &CommonRequest::UnixTime},
        {3, "OS", &CommonRequest::OS},
    };
    return table;
}

const RecordTable<CommonResponse>& CommonResponse::Describe()
{
    static const RecordTable<CommonResponse> table{
        "CommonResponse",
        {0, "ResourceVersion", &CommonResponse::ResourceVersion},
        {1, "UnixTime", &CommonResponse::UnixTime},
    };
    return table;
}

const RecordTable<Response>& Response::Describe()
{
    static const RecordTable<Response> table{
        "Response",
        {0, "Common", &Response::Common},
    };
    return table;
}

const RecordTable<Error>& Error::Describe()
{
    static const RecordTable<Error> table{
        "Error",
        {0, "Code", &Error::Code},
        {1, "Message", &Error::Message},
    };
    return table;
}

} // namespace Orvel::Network
