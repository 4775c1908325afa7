#include "online/Parse.h"

#include "base/LocalRecords.h"
#include "base/Settings.h"
#include "base/Text.h"
#include "life/save/ReadTree.h"
#include "online/ConnectionUtil.h"
#include "online/DeviceAccounts.h"

namespace {

constexpr const char* RECORD = "Parse";
constexpr const char* NO_CONNECTION = "Error connecting to server.";
constexpr const char* ANYTHING = "";

// What the player gets to read: nothing that would fill the screen.
std::string wordsOf(const Tree& record, const char* field)
{
    constexpr std::size_t LONGEST = 300;
    const std::string words = textOf(record, field);
    return words.size() <= LONGEST ? words : "";
}

// What a reply means. A success must hold a certain field.
Parse::Answer read(const Http::Reply& reply, const char* field)
{
    Parse::Answer answer{.record = readTree(reply.body)};
    if (!answer.record.is_object())
        answer.record = Tree::object();
    const bool isSuccess = reply.result == Http::Reply::COMPLETED && reply.status < 300;
    answer.isGood = isSuccess && (field == ANYTHING || !textOf(answer.record, field).empty());
    if (!isSuccess)
        answer.error = wordsOf(answer.record, "error");
    if (!answer.isGood && answer.error.empty())
        answer.error = NO_CONNECTION;
    return answer;
}

bool isOnServer()
{
    return !setting("ACCOUNTS_SERVER").empty() && !setting("ACCOUNTS_APP_ID").empty()
        && !setting("ACCOUNTS_KEY").empty();
}

// The address is a whole one, or a path on the server that keeps the accounts.
void ask(Http::Request request, const char* field, const Parse::Handler& onAnswer)
{
    const auto tell = [field, onAnswer](const Http::Reply& reply) {
        if (onAnswer)
            onAnswer(read(reply, field));
    };
    if (!isOnServer())
        return tell(DeviceAccounts::answer(request));
    if (request.url.starts_with('/'))
        request.url = ConnectionUtil::accountsAddress(request.url);
    if (!ConnectionUtil::isConnected())
        return tell({});
    request.headers.insert(request.headers.begin(),
        {{"X-Parse-Application-Id", setting("ACCOUNTS_APP_ID")}, {"X-Parse-REST-API-Key", setting("ACCOUNTS_KEY")}});
    request.timeout = 20; // as long as a player looks at a spinner
    Http::send(request, tell);
}

Http::Request post(const std::string& path, const Tree& body)
{
    return {.url = path, .method = "POST", .headers = {{"Content-Type", "application/json"}}, .body = body.dump()};
}

// The name greets the player; the record of the server may know a better one.
void openSession(
    const Http::Request& request, const std::string& name, bool takesNameOfRecord, const Parse::Handler& onAnswer)
{
    remember(RECORD, "name", name);
    ask(request, "sessionToken", [takesNameOfRecord, onAnswer](Parse::Answer answer) {
        const std::string known = takesNameOfRecord ? wordsOf(answer.record, "name") : "";
        // The token comes last: with it the player is logged in.
        const bool isKept = !answer.isGood
            || ((known.empty() || remember(RECORD, "name", known))
                && remember(RECORD, "objectId", textOf(answer.record, "objectId"))
                && remember(RECORD, "sessionToken", textOf(answer.record, "sessionToken")));
        if (!isKept)
            answer = {.error = DeviceAccounts::NOT_KEPT};
        onAnswer(answer);
    });
}

Tree withSmallEmail(Tree fields)
{
    if (const std::string email = textOf(fields, "email"); !email.empty())
        fields["email"] = lowerCase(email);
    return fields;
}

Http::Request ownRecord()
{
    return {.url = "/1/users/" + recall(RECORD, "objectId"),
        .headers = {{"X-Parse-Session-Token", recall(RECORD, "sessionToken")}}};
}

}

bool Parse::isConnected()
{
    return !isOnServer() || ConnectionUtil::isConnected();
}

bool Parse::isLoggedIn()
{
    return !recall(RECORD, "sessionToken").empty();
}

std::string Parse::getName()
{
    return recall(RECORD, "name");
}

void Parse::logout()
{
    for (const char* key : {"sessionToken", "objectId", "name"})
        remember(RECORD, key, "");
}

void Parse::signUp(const std::string& email, const std::string& password, const Tree& fields, Handler onAnswer)
{
    Tree body = withSmallEmail(fields);
    body["username"] = lowerCase(email);
    body["password"] = password;
    openSession(post("/1/users", body), textOf(fields, "name"), true, onAnswer);
}

void Parse::login(const std::string& email, const std::string& password, Handler onAnswer)
{
    const std::string name = lowerCase(email);
    Http::Request request = post("/1/login", {{"username", name}, {"password", password}});
    // Whoever runs a web server beside that of the accounts logs players in there.
    const std::string webServer = ConnectionUtil::serverAddress("/fernwick-game/accounts/login");
    if (isOnServer() && !webServer.empty()) {
        request = {.url = webServer,
            .method = "POST",
            .headers = {{"Content-Type", "application/x-www-form-urlencoded"}},
            .body = Http::formBody({{"username", name}, {"password", password}})};
    }
    openSession(request, "", true, onAnswer);
}

void Parse::facebookLogin(const std::string& name, const std::string& facebookId, const std::string& accessToken,
    const std::string& expirationDate, Handler onAnswer)
{
    const Tree facebook{{"id", facebookId}, {"access_token", accessToken}, {"expiration_date", expirationDate}};
    openSession(post("/1/users", {{"authData", {{"facebook", facebook}}}}), name, false, onAnswer);
}

void Parse::requestPasswordReset(const std::string& email, Handler onAnswer)
{
    ask(post("/1/requestPasswordReset", {{"email", lowerCase(email)}}), ANYTHING, onAnswer);
}

void Parse::getUser(Handler onAnswer)
{
    ask(ownRecord(), "objectId", onAnswer);
}

void Parse::updateUser(const Tree& fields, Handler onAnswer)
{
    Http::Request request = ownRecord();
    request.method = "PUT";
    request.headers.emplace_back("Content-Type", "application/json");
    request.body = withSmallEmail(fields).dump();
    ask(request, "updatedAt", onAnswer);
}

void Parse::act1Complete(Handler onAnswer)
{
    ask(post("/1/functions/act1Complete", {{"id", recall(RECORD, "objectId")}}), ANYTHING, onAnswer);
}
