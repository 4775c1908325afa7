#include "online/DeviceAccounts.h"

#include "base/LocalRecords.h"
#include "base/Text.h"
#include "life/save/ReadTree.h"
#include "life/save/Variables.h"
#include "online/DateUtil.h"

#include <sodium.h>

namespace {

constexpr const char* RECORD = "accounts";
constexpr const char* KEY = "all";
constexpr const char* EMAIL_IS_TAKEN = "Account already exists for this email address.";

// By its object id, each has the "user" that everybody may ask for who is
// logged in as such, and beside it what stays here: the hash of the "password",
// the "sessionToken" and the "facebookId".
using Accounts = Tree;

Accounts readAccounts()
{
    const Tree all = readTree(recall(RECORD, KEY));
    return all.is_object() ? all : Tree::object();
}

Http::Reply reply(int status, const Tree& body)
{
    return {status < 300 ? Http::Reply::COMPLETED : Http::Reply::IO_ERROR, status, body.dump()};
}

Http::Reply refusal(int status, int code, const char* error)
{
    return reply(status, {{"code", code}, {"error", error}});
}

Http::Reply saved(const Accounts& accounts, int status, const Tree& body)
{
    if (remember(RECORD, KEY, accounts.dump()))
        return reply(status, body);
    return refusal(507, 1, DeviceAccounts::NOT_KEPT);
}

std::string now()
{
    return DateUtil::toW3CDTF(DateUtil::now(), true);
}

std::string randomText(std::size_t letters)
{
    std::string bytes(letters / 2, '\0'), text(letters + 1, '\0');
    randombytes_buf(bytes.data(), bytes.size());
    sodium_bin2hex(text.data(), text.size(), reinterpret_cast<const unsigned char*>(bytes.data()), bytes.size());
    text.pop_back();
    return text;
}

// Slow on purpose, and salted: who finds the file has to guess long for each.
std::string hashOf(const std::string& password)
{
    char hash[crypto_pwhash_STRBYTES] = "";
    if (crypto_pwhash_str(hash, password.data(), password.size(), crypto_pwhash_OPSLIMIT_INTERACTIVE,
            crypto_pwhash_MEMLIMIT_INTERACTIVE))
        throw std::bad_alloc{};
    return hash;
}

bool isPasswordOf(const Tree& account, const std::string& password)
{
    const std::string hash = textOf(account, "password");
    return !hash.empty() && crypto_pwhash_str_verify(hash.c_str(), password.data(), password.size()) == 0;
}

// The account whose user has this text under the key.
Accounts::iterator findUser(Accounts& accounts, const char* key, const std::string& text)
{
    return std::find_if(accounts.begin(), accounts.end(), [&](const Tree& account) {
        return !text.empty() && lowerCase(textOf(branch(account, "user"), key)) == lowerCase(text);
    });
}

std::string facebookIdIn(const Tree& fields)
{
    return textOf(branch(branch(fields, "authData"), "facebook"), "id");
}

void write(const Tree& fields, Tree& account)
{
    for (const auto& [key, value] : fields.items()) {
        if (key == "password")
            account["password"] = hashOf(textOf(fields, "password"));
        else if (key == "authData")
            account["facebookId"] = facebookIdIn(fields);
        else if (value.is_null())
            account["user"].erase(key);
        else
            account["user"][key] = value;
    }
}

// A login replaces the session of the one before.
Http::Reply logIn(Accounts& accounts, Accounts::iterator account)
{
    (*account)["sessionToken"] = randomText(32);
    Tree body = (*account)["user"];
    body["sessionToken"] = (*account)["sessionToken"];
    return saved(accounts, 200, body);
}

Http::Reply signUp(const Tree& fields)
{
    Accounts accounts = readAccounts();
    const std::string facebookId = facebookIdIn(fields);
    for (auto known = accounts.begin(); known != accounts.end(); ++known) {
        if (!facebookId.empty() && textOf(*known, "facebookId") == facebookId)
            return logIn(accounts, known);
    }
    if (findUser(accounts, "username", textOf(fields, "username")) != accounts.end())
        return refusal(400, 202, "Account already exists for this username.");
    if (findUser(accounts, "email", textOf(fields, "email")) != accounts.end())
        return refusal(400, 203, EMAIL_IS_TAKEN);

    Tree body{{"objectId", randomText(10)}, {"createdAt", now()}};
    Tree& account = accounts[textOf(body, "objectId")] = {{"user", body}};
    write(fields, account);
    account["sessionToken"] = body["sessionToken"] = randomText(32);
    return saved(accounts, 201, body);
}

Http::Reply logIn(const Tree& fields)
{
    Accounts accounts = readAccounts();
    const auto account = findUser(accounts, "username", textOf(fields, "username"));
    if (account == accounts.end() || !isPasswordOf(*account, textOf(fields, "password")))
        return refusal(404, 101, "Invalid username/password.");
    return logIn(accounts, account);
}

// Everybody reads and writes their own record only.
Http::Reply openUser(const std::string& id, const std::string& sessionToken, const Tree* changes)
{
    Accounts accounts = readAccounts();
    const auto visitor = std::find_if(accounts.begin(), accounts.end(),
        [&](const Tree& account) { return !sessionToken.empty() && textOf(account, "sessionToken") == sessionToken; });
    if (!sessionToken.empty() && visitor == accounts.end())
        return refusal(400, 209, "Invalid session token");
    const bool isOwn = visitor != accounts.end() && visitor.key() == id;
    if (!changes)
        return isOwn ? reply(200, (*visitor)["user"]) : refusal(404, 101, "Object not found.");
    if (!isOwn)
        return refusal(400, 206, "Permission denied");
    const auto holder = findUser(accounts, "email", textOf(*changes, "email"));
    if (holder != accounts.end() && holder != visitor)
        return refusal(400, 203, EMAIL_IS_TAKEN);
    write(*changes, *visitor);
    const Tree body{{"updatedAt", now()}};
    write(body, *visitor);
    return saved(accounts, 200, body);
}

}

Http::Reply DeviceAccounts::answer(const Http::Request& request)
{
    const Tree body = readTree(request.body);
    const std::string users = "/1/users", user = users + "/";
    if (sodium_init() < 0)
        return {};
    if (request.url == users)
        return signUp(body);
    if (request.url == "/1/login")
        return logIn(body);
    if (request.url.starts_with(user)) {
        std::string sessionToken;
        for (const auto& [name, value] : request.headers) {
            if (name == "X-Parse-Session-Token")
                sessionToken = value;
        }
        return openUser(request.url.substr(user.size()), sessionToken, request.method == "PUT" ? &body : nullptr);
    }
    if (request.url == "/1/requestPasswordReset")
        return refusal(400, 1,
            "Your account is kept on this device, which can't send mail. You can sign up with another address: your "
            "lives stay here.");
    return reply(200, Tree::object()); // nobody here waits for the end of an act
}
