/*
 * Turns the host's answers, which arrive as a method name and one text, into typed events. A host
 * finds the handlers by name, as StandInHost does through Send, so the underscored names have to
 * match its strings. IsInitialized and Products are kept as state instead of being raised as
 * events. Where the text is parsed inside the Invoke call, nothing is parsed while nobody has
 * subscribed.
 */
using Engine;

namespace Game;

// What the program around the game calls by name, each time with one text, and the events that follow.
public sealed partial class NtModule
{
    public delegate void PLogin(Json result);
    public delegate void PLogout(Json result);
    public delegate void PBuyProduct(Json result);
    public delegate void PQuerySelfInfo(Json result);
    public delegate void PQueryFriendsInfo(Json result);

    /// <param name="processed">The player has agreed already.</param>
    public delegate void PNeedQuit(bool processed);
    public delegate void PInvite(bool ok, int num, List<string> userIds);
    public delegate void PShareLink(bool ok);
    public delegate void PPurchased(string productID);
    public delegate void PSaveImageFinished(bool ok, string filename);

    public event PLogin? OnLogin;
    public event PLogout? OnLogout;
    public event PBuyProduct? OnBuyProduct;
    public event PQuerySelfInfo? OnQuerySelfInfo;
    public event PQueryFriendsInfo? OnQueryFriendsInfo;
    public event PNeedQuit? OnNeedQuit;
    public event PInvite? OnInvite;
    public event PShareLink? OnShareLink;
    public event PPurchased? OnPurchased;

    /// <summary>What the store says of the products; none until it was asked and answered.</summary>
    public Json? Products { get; private set; }

    /// <summary>The host is ready.</summary>
    public bool IsInitialized { get; private set; }

    public void _OnAppLoaded(string text) => IsInitialized = true;

    public void _OnGetProductInfo(string text)
    {
        // An empty text leaves the earlier Products in place, while an answer without that member
        // sets them back to null.
        if (text.Length > 0)
            Products = Json.Parse(text) is var answer && answer.Has(nameof(Products)) ? answer[nameof(Products)] : null;
    }

    public void _OnBuyProduct(string text)
    {
        if (text.Length > 0)
            OnBuyProduct?.Invoke(Json.Parse(text));
    }

    public void _OnLogin(string text) => OnLogin?.Invoke(Json.Parse(text));

    /// <summary>
    /// An empty text still raises the event, with an object whose SessionID is empty, so
    /// subscribers can read the same member either way.
    /// </summary>
    public void _OnLogout(string text) =>
        OnLogout?.Invoke(text.Length > 0 ? Json.Parse(text) : Json.Object(("SessionID", "")));

    public void _OnQuerySelfInfo(string text) => OnQuerySelfInfo?.Invoke(Json.Parse(text));

    public void _OnQueryFriendsInfo(string text) => OnQueryFriendsInfo?.Invoke(Json.Parse(text));

    /// <summary>
    /// Only the length counts: StandInHost sends an empty text, which gives false, and any other
    /// text gives true.
    /// </summary>
    public void _OnNeedQuit(string text) => OnNeedQuit?.Invoke(text.Length > 0);

    public void _OnInvite(string text)
    {
        var answer = Json.Parse(text);
        OnInvite?.Invoke(HasNoError(answer), answer["Num"].Int, [.. answer["UserIds"].Select(static id => id.Text)]);
    }

    public void _OnPurchased(string text) => OnPurchased?.Invoke(Json.Parse(text)["ProductID"].Text);

    public void _OnShareLink(string text) => OnShareLink?.Invoke(HasNoError(Json.Parse(text)));

    /// <summary>
    /// An Error of "" means success, and any other text means failure.
    /// </summary>
    private static bool HasNoError(Json answer) => answer["Error"].Text.Length == 0;
}
