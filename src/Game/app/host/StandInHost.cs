/*
 * Plays the host on a computer: Call switches on the operation name, and operations without a case
 * do nothing and return null. Answers are not sent from within Call but queued by Answer, and
 * Deliver sends them at the start of a frame to the root object "NtModule", whose _On methods take
 * them by name. A sign-in reads or makes the guest account in Secrets, passes it to OwnAccounts
 * and ends in Tell, which queues the result.
 */
using System.Security.Cryptography;
using Engine;

namespace Game;

/// <summary>
/// Does on a computer what a channel's program does around the game on a phone, as far as that makes sense: players get
/// in as guests, share links and leave. There is no store.
/// </summary>
public sealed class StandInHost : Host
{
    /// <summary>
    /// Serves both as the key in Secrets and as the Platform that a sign-in has to name.
    /// </summary>
    private const string GuestKey = "Guest";
    private const string PictureFolder = "Vesmar";
    private const string NotHere = "This is not possible on this computer.";

    private readonly Runtime runtime = Runtime.Current;
    private readonly Queue<(string Operation, string Text)> answers = [];

    public StandInHost() => runtime.FrameBegan += Deliver;

    /// <summary>Whose account guests on this computer have; empty before the first one.</summary>
    internal static string GuestAccount => Secrets.Get(GuestKey).Split('|')[0];

    public override object? Call(string operation, params ReadOnlySpan<object> arguments)
    {
        // Empty when there is no argument or the first one isn't a string, such as a dungeon's
        // number.
        var text = arguments is [string first, ..] ? first : "";
        switch (operation)
        {
            case "appStartup":
                Answer("_OnAppLoaded", "");
                break;
            case "appShowExit":
                Answer("_OnNeedQuit", "");
                break;
            case "authLogin":
                SignIn(Json.Parse(text));
                break;
            case "authLogout":
                Answer("_OnLogout", "");
                break;
            case "iapGetProductInfo":
                // Hands the request's own "data" back as Products, so the game gets an answer
                // although no store was asked.
                Answer("_OnGetProductInfo", Json.Object(("Products", Json.Parse(text)["data"])).ToString());
                break;
            case "authQuerySelfInfo":
                Message.Instance.sendNotice("This computer signs you in by itself. There is nothing else to look after.");
                break;
            case "iapBuyProduct":
                Message.Instance.sendNotice(NotHere);
                // Makes NtModule.buyProduct return false; no _OnBuyProduct is queued.
                return false;
            case "infoShareLink":
                Copy(arguments);
                // KeepPicture is handed over as a callback and tells the player how it went. The
                // answer below reports success without regard to the picture.
                runtime.Single<ScreenCapture>().Take(KeepPicture);
                Answer("_OnShareLink", Json.Object(("Error", "")).ToString());
                break;
            case "infoInvite":
                Copy(arguments);
                Message.Instance.sendNotice("The invitation was copied. Paste it wherever your friends read.");
                Answer("_OnInvite", Json.Object(("Error", ""), ("Num", 0)).ToString());
                break;
            case "infoNetworkType":
                return "lan";
            case "infoGetBatteryPercent":
                return 100;
            case "infoGetSignal":
                return 4;
        }

        return null;
    }

    /// <summary>
    /// Joins the texts that aren't empty, one to a line: a title, "" and a link become two lines.
    /// The span becomes an array first because OfType needs an enumerable.
    /// </summary>
    private void Copy(ReadOnlySpan<object> words) =>
        runtime.Single<Clipboard>().Text = string.Join('\n', words.ToArray().OfType<string>().Where(static text => text.Length > 0));

    /// <summary>Puts a picture where players look for theirs, under the next free number.</summary>
    private void KeepPicture(byte[]? picture)
    {
        var place = "";
        try
        {
            if (picture is not null)
            {
                var folder = Directory.CreateDirectory(Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.Create), PictureFolder)).FullName;
                // Takes the lowest number without a file, so gaps are filled: with 1 and 3 there,
                // the next picture is 2.
                place = Enumerable.Range(1, int.MaxValue).Select(number => Path.Combine(folder, $"{PictureFolder} {number}.png")).First(static file => !File.Exists(file));
                File.WriteAllBytes(place, picture);
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Error($"{place}: {e.Message}");
            // An empty place also marks failure, so the notice below doesn't name a file that
            // wasn't written.
            place = "";
        }

        Message.Instance.sendNotice(place.Length == 0 ? "The words were copied." : $"The words were copied, and a picture is in {place}");
    }

    /// <summary>Lets a guest in with the account of this computer, which is made when it is first needed.</summary>
    private void SignIn(Json options)
    {
        if (options["Platform"].Text != GuestKey)
        {
            Tell("", "", NotHere);
            return;
        }

        // An unreadable secret has to end the sign-in here. Going on would make a new account and
        // save it over the old one.
        if (!Secrets.TryGet(GuestKey, out var secret, out var trouble))
        {
            Tell("", "", trouble);
            return;
        }

        var saved = secret.Split('|');
        // The secret has the form account|password. An empty one splits into a single part, so a
        // first start leads to a new account.
        if (saved.Length != 2)
        {
            // Hexadecimal digits never contain the separator, so the saved text splits into two
            // parts again.
            saved = ["guest" + RandomNumberGenerator.GetHexString(10, lowercase: true), RandomNumberGenerator.GetHexString(32, lowercase: true)];
            // Saving comes before the request, because the web interface makes an account of any
            // name that is new to it.
            if (!Secrets.Set(GuestKey, string.Join('|', saved)))
            {
                // Whoever played on would not get back to his heroes.
                Tell("", "", "Your player could not be saved on this computer. Please make sure that there is room on the disk.");
                return;
            }
        }

        OwnAccounts.SignIn(options["AuthUrl"].Text, saved[0], saved[1], (code, error) => Tell(code, saved[0], error));
    }

    private void Tell(string code, string account, string error) => Answer("_OnLogin", Json.Object(
        ("Error", error), ("SessionID", code), ("Platform", 0), ("UserID", ""), ("OpenID", account)).ToString());

    private void Answer(string operation, string text) => answers.Enqueue((operation, text));

    private void Deliver()
    {
        // The count is taken once, so answers that a handler queues during Send wait for the next
        // frame and can't keep this loop going.
        for (var left = answers.Count; left > 0; left--)
        {
            // Taken off the queue before the root is looked up, so an answer is dropped when there
            // is no such root.
            var (operation, text) = answers.Dequeue();
            runtime.Roots.Find("NtModule")?.Send(operation, text);
        }
    }
}
