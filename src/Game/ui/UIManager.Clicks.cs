using ClientCore;
using Engine;

namespace Game;

// What was clicked waits for the server's answer before it takes another click, so nothing is asked or paid twice. Its window
// waits, too, so nobody misses what comes of it.
public sealed partial class UIManager
{
    /// <summary>Seconds from a click that asked the server something to the next one that counts, however fast the answer is.</summary>
    private const double DoubleClick = 0.3;

    /// <summary>Seconds from a click after which the other buttons of its window wait no longer for a slow answer.</summary>
    private const double Patience = 1;

    private readonly Dictionary<Request, SceneObject> waiting = [];
    private (SceneObject? Clicked, double Time) last;

    public UICamera uiCameraScript { get; set; } = MakeClickSound();

    /// <summary>What every button does besides its own work.</summary>
    public void PlayerAudioOnClickButton() => uiCameraScript.playClickAudio();

    /// <summary>The open window in which the player has clicked what is done now, at once or once the server has answered.</summary>
    internal UIBase? Asking
    {
        get
        {
            var clicked = CanvasRoot.Current.Pointers.Clicking
                ?? (GameUpdate.Find()?.Client?.Question is { } question ? waiting.GetValueOrDefault(question) : null);
            return clicked.OrNone()?.GetInParents<UIBase>() is { Object: var window } and not UGUI_MessageBoxUI ? getUI(window.Name) : null;
        }
    }

    /// <summary>Holds what is clicked from now on until this client has the answer to all that the click asked for.</summary>
    internal void HoldClicks(Client client)
    {
        var pointers = CanvasRoot.Current.Pointers;
        waiting.Clear();
        pointers.IsHeld = clicked =>
        {
            var since = runtime.Clock.RealTime - last.Time;
            return waiting.ContainsValue(clicked) || (clicked == last.Clicked && since <= DoubleClick)
                || (since <= Patience && clicked.GetInParents<UIBase>() is { } window && Awaits(window));
        };
        client.OnAsked += question =>
        {
            if (pointers.Clicking is not { } clicked || !Messages.HasReply(question))
                return;
            waiting[question] = clicked;
            last = (clicked, runtime.Clock.RealTime);
        };
        client.OnAnswered += question => waiting.Remove(question);
        client.OnUnanswered += question => waiting.Remove(question);
    }

    /// <summary>Something that the player did in that window isn't answered yet. Who only looks at something waits for nothing.</summary>
    internal bool Awaits(UIBase window) => waiting.Any(w => w.Key is not Inquiry && w.Value.GetInParents<UIBase>() == window);

    /// <summary>No answer comes any more.</summary>
    internal void FreeClicks() => waiting.Clear();

    private static UICamera MakeClickSound()
    {
        var camera = new SceneObject("uicamera") { SurvivesScenes = true }.Add<UICamera>();
        camera.UIAudioSource.Add(camera.Object.Add(new AudioSource { Sound = "click" }));
        return camera;
    }
}
