using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// What the window manager knows of a window. Windows override <see cref="OpenWindow"/> and <see cref="CloseWindow"/>
/// and call the base; everything that must end with the closing goes into <see cref="WhileOpen"/>.
/// </summary>
public abstract partial class UIBase : Component
{
    private const float PopTime = 0.2f;

    private bool isOpenAnimationPlaying;
    private bool isResting;

    /// <summary>The main panel, which the open animation scales.</summary>
    public SceneObject? mPanel;

    public EUIAnimation onOpenAnimation;

    protected UIBase() => Scope.Add(WhileOpen);

    /// <summary>False while the window pops in, or takes no clicks yet; whoever points at one of its buttons waits.</summary>
    public virtual bool TakesClicks => !isOpenAnimationPlaying;

    /// <summary>The place in the drawing order; higher ones are drawn over lower ones.</summary>
    public virtual float Depth
    {
        get => mPanel?.LocalPosition.Z ?? 0;
        set => SetBasePanelDepth(value);
    }

    /// <summary>What the player asked for is under way, or is just being shown to them.</summary>
    public bool IsBusy => isResting || UIManager.Instance.Awaits(this);

    /// <summary>The buttons that rest meanwhile: all that are seen, if the window doesn't name them.</summary>
    protected virtual IEnumerable<Button> Lockable => Object.GetInChildren<Button>();

    /// <summary>The session with the game server; none before and after it.</summary>
    protected static Client? Client => GameUpdate.Instance.Client;

    /// <summary>What ends when the window closes: subscriptions, holds, routines.</summary>
    protected internal Scope WhileOpen { get; } = new();

    /// <summary>The questions whose answers the window has heard since it opened, the last one last.</summary>
    internal OrderedDictionary<string, Inquiry> Heard { get; } = [];

    /// <summary>False while the answers, asked anew, would take away what the player has in hand.</summary>
    internal virtual bool AsksAnew => true;

    /// <summary>Once after the window was made.</summary>
    public virtual void InitUI()
    {
    }

    /// <summary>Shows the window; for the window manager.</summary>
    public virtual void _OpenWindow()
    {
        Object.Layer = Canvas.InterfaceLayer;
        Object.SetActive(true);
        BeginOpenAnimation();
    }

    /// <summary>Whenever the window opens: read the arguments, ask the server. The base lets the handlers marked <see cref="HearsAttribute"/> hear.</summary>
    public virtual void OpenWindow()
    {
        // Whoever opens a window that is open already subscribes once all the same.
        WhileOpen.Dispose();
        WhileOpen.Add(Heard.Clear);
        Listen(WhileOpen);
    }

    /// <summary>Whenever the window closes.</summary>
    public virtual void CloseWindow()
    {
        WhileOpen.Dispose();
        Object.SetActive(false);
    }

    /// <summary>After the connection was lost and is there again: end what its loss has cut short. What the window shows is asked anew by itself.</summary>
    public virtual void OnReconnected()
    {
    }

    /// <summary>At midnight on the server: end what belongs to yesterday. What the window shows is asked anew by itself.</summary>
    public virtual void OnNewDay()
    {
    }

    /// <summary>When the player signs out, also while the window is closed: forget what was theirs. Opens and closes nothing.</summary>
    public virtual void OnLogout()
    {
    }

    /// <summary>Instead of <see cref="OpenWindow"/> when the window is asked for while it is open.</summary>
    public virtual void ActiveWhenOpen()
    {
    }

    /// <summary>Last in every opening, once the window has its depth.</summary>
    public virtual void OpenedWindow()
    {
    }

    /// <summary>Subscribes the handlers marked <see cref="HearsAttribute"/>; written by the generator.</summary>
    internal virtual void Listen(Scope scope)
    {
    }

    /// <summary>Locks the buttons until <see cref="EnableButton"/>.</summary>
    public virtual void DisableButton() => SetButtons(false);

    public virtual void EnableButton() => SetButtons(true);

    public virtual void OnOpenWindowAnimationOver(object obj)
    {
        (obj as Component)?.Destroy();
        isOpenAnimationPlaying = false;
    }

    public virtual void OnCloseWindowAnimationOver(object obj)
    {
        (obj as Component)?.Destroy();
        Object.SetActive(false);
    }

    /// <summary>Gets the clicks of all buttons that say <c>on=OnGetClickBtnMsg</c>, to switch on their names.</summary>
    public virtual void OnGetClickBtnMsg(SceneObject obj)
    {
    }

    public virtual void SetBasePanelDepth(float depth)
    {
        mPanel?.LocalPosition = mPanel.LocalPosition with { Z = depth };
    }

    /// <summary>What the way back opens the window with.</summary>
    internal virtual WindowArguments? Remember() => (WindowArguments?)Visit.Find(Windows.Find(Object.Name)?.ArgumentsType);

    /// <summary>Closes the windows that this one opened.</summary>
    public virtual void CloseSubWindows()
    {
    }

    /// <summary>For the close button.</summary>
    public void CloseSelf()
    {
        CloseSubWindows();
        UIManager.Instance.CloseUI(Object.Name);
    }

    /// <summary>
    /// Opens another window in the place of this one, which stays where that one can't be opened. Its way out leads back here, or to the page
    /// that this one has only lain over.
    /// </summary>
    public void LeadTo(string window) => UIManager.Instance.Lead(this, window);

    /// <inheritdoc cref="LeadTo(string)"/>
    public void LeadTo(WindowArguments arguments) => UIManager.Instance.Lead(this, arguments.Window, arguments);

    /// <summary>For the way out: closes the window and leads back to the one that the player came from.</summary>
    public void LeadBack()
    {
        CloseSelf();
        UIManager.Instance.ClickExcitOneUI(Object.Name);
    }

    /// <summary>Lets the buttons rest while the player watches something, and then does what follows; at once where the window closes before.</summary>
    protected void Watch(Wait? show, Action? then = null)
    {
        DisableButton();
        After(show, () =>
        {
            EnableButton();
            then?.Invoke();
        });
    }

    private void BeginOpenAnimation()
    {
        if (onOpenAnimation == EUIAnimation.EUIA_POP && mPanel is not null)
        {
            var tween = TweenScale.Begin(mPanel, PopTime, Vector3.One);
            tween.from = new Vector3(0.8f, 0.8f, 1);
            tween.Easing = Easing.Out;
            tween.Receiver = Object;
            tween.FinishMessage = nameof(OnOpenWindowAnimationOver);
            tween.ResetToBeginning();
            isOpenAnimationPlaying = true;
        }

        OpenWindow();
    }

    private void SetButtons(bool on)
    {
        isResting = !on;
        foreach (var button in Lockable)
            button.IsInteractable = on;
    }
}
