/*
 * Leads a new player from the welcome to the first view of the city. OpenWindow hides the input
 * and starts Begin, which plays the story; when that ends, AskForName moves the camera and then
 * shows the input and the bubbles. A typed name goes through NewName.Send to the server, and
 * OnCreate either tells the refusal or loads the city.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>A new player is welcomed at the gate and chooses a name.</summary>
public sealed partial class UGUI_CreatePlayerNameUI : UGUI_UIBase
{
    private const int Welcome = 0;
    private const float ViewTime = 1;
    private const float ViewOpening = 49;

    /// <summary>Where the view comes to rest, close to whoever asks for the name.</summary>
    private static readonly Vector3 viewPlace = new(1016.42f, -10.2f, 16.312f);
    private static readonly Vector3 viewTurn = new(12.45311f, 43.56715f, -0.1382f);

    /// <summary>
    /// Keyed by the number that OnCreate gets. Success is 1 and has no entry, so it brings no
    /// notice.
    /// </summary>
    private static readonly Dictionary<int, string> refusals = new()
    {
        [0] = "Failed to create!",
        [2] = "The name has been taken! Failed to create!",
        [3] = NewName.Refusal,
    };

    public InputField mNameInput = null!;
    public Label mErrorText = null!;

    /// <summary>Hidden until the player has been welcomed.</summary>
    public SceneObject mInputPage = null!;
    public SceneObject mBubbles = null!;

    /// <summary>What the one at the gate says, one after the other.</summary>
    public SceneObject[] mPopMsgs = null!;

    /// <summary>
    /// The index of the bubble that ShowNextBubble shows next.
    /// </summary>
    private int nPopMsgCount;

    /// <summary>
    /// Looked up anew at each use, and null while the scene has no such root.
    /// </summary>
    private static SceneObject? Keeper => Runtime.Current.Roots.Find("CreateRole");

    public override void OpenWindow()
    {
        base.OpenWindow();
        mNameInput.Text = mErrorText.Text = "";
        mBubbles.Get<CreatePlayerPop>()!.mTarget = Keeper;
        foreach (var bubble in mPopMsgs)
            bubble.SetActive(false);
        nPopMsgCount = 0;
        mInputPage.SetActive(false);

        Analytics.Instance?.AddEvent("Track5", Device.getDeviceDescription());
        Runtime.Single<Attribution>().Track("Role Page");
        GameUpdate.Instance.NtModule?.fbEvent("Role Page");
        Run(Begin());
    }

    public void OnClick_RandomName()
    {
        mNameInput.Text = RandomNameMgr.Instance.RandomName();
        mNameInput.FocusAll();
    }

    public void onType(string name) => mErrorText.Text = "";

    public void SubmitName(string name) => OnClick_SendNameToServer();

    /// <summary>Whoever has typed nothing finds a name there, which the next press takes and the first letter replaces.</summary>
    public void OnClick_SendNameToServer()
    {
        NewName.Send(mNameInput, static name => Client?.create(name, 0) == true);
        // Send has already trimmed the field, so only spaces inside the name are left: "Ann Lee"
        // brings the hint, " Ann " doesn't.
        mErrorText.Text = mNameInput.Text.Any(char.IsWhiteSpace) ? "Leave out the space: a name here is one word." : "";
        // Only an empty field is filled. A name that was refused stays, so that the player can
        // mend it.
        if (mNameInput.Text.Length > 0)
            return;
        OnClick_RandomName();
        mErrorText.Text = "Or take this one: press Enter once more.";
    }

    [Hears]
    private void OnCreate(int result)
    {
        if (refusals.TryGetValue(result, out var refusal))
            Message.Instance.sendNotice(refusal);
        // From here on the player exists, and the window gives way to the city.
        if (result != 1)
            return;

        mErrorText.Text = "";
        Analytics.Instance?.AddEvent("Track6", Device.getDeviceDescription());
        Runtime.Single<Attribution>().Track("activation");
        GameUpdate.Instance.NtModule?.fbEvent("activation");
        if (!GuideManager.Instance.IsCloseGuide)
            PlayerFile.Write("_LocalTeam.txt", "");
        CloseSelf();
        GameUpdate.Instance.AskStore();
        SceneManager.Instance.StartLoadMap(SceneManager.City, MapType.MT_City);
    }

    private IEnumerator<Wait?> Begin()
    {
        yield return Wait.Seconds(1);
        StoryDialogUI.ShowDialog(Welcome, () =>
        {
            // The window may have been closed while the story was running; then the camera and the
            // input must be left alone.
            if (Object.IsActive)
                Run(AskForName());
        });
    }

    private IEnumerator<Wait?> AskForName()
    {
        Keeper?.GetInChildren<Animator>().FirstOrDefault()?.Play("Play");
        yield return Wait.Seconds(2.5f);
        if (Camera.Main is { } camera)
        {
            TweenWorldPosition.Begin(camera.Object, ViewTime, viewPlace);
            var turn = TweenRotation.Begin(camera.Object, ViewTime, viewTurn);
            // Brings each angle within half a turn of its goal, so that the camera takes the short
            // way. From 350 to about 43.6 the difference of 306.4 becomes −53.6, and the turn
            // starts at −10 instead of 350.
            var way = turn.from - viewTurn;
            turn.from = viewTurn + new Vector3(MathF.IEEERemainder(way.X, 360), MathF.IEEERemainder(way.Y, 360), MathF.IEEERemainder(way.Z, 360));
            // Runs beside this routine, so the view narrows or widens during the same second as
            // the move and the turn.
            Run(Approach(camera));
        }

        // Counted from the start of the camera's move, which takes the first of these seconds.
        yield return Wait.Seconds(4);
        mInputPage.SetActive(true);
        mNameInput.Focus();
        ShowNextBubble();
        yield return Wait.Seconds(2);
        ShowNextBubble();
    }

    /// <summary>
    /// Lerp gives exactly ViewOpening once its share reaches 1, which is what ends the loop. From
    /// 59, half the time gives 54. A camera that is gone ends it too.
    /// </summary>
    private IEnumerator<Wait?> Approach(Camera camera)
    {
        var (begin, opening) = (Clock.Time, camera.FieldOfView);
        while (camera.Exists() && camera.FieldOfView != ViewOpening)
        {
            camera.FieldOfView = float.Lerp(opening, ViewOpening, MathF.Min(1, (float)(Clock.Time - begin) / ViewTime));
            yield return null;
        }
    }

    private void ShowNextBubble()
    {
        // Shows one bubble and hides the rest, then moves on and wraps round: with two bubbles the
        // order is 0, 1, 0.
        for (var i = 0; i < mPopMsgs.Length; i++)
            mPopMsgs[i].SetActive(i == nPopMsgCount);
        nPopMsgCount = (nPopMsgCount + 1) % mPopMsgs.Length;
    }
}
