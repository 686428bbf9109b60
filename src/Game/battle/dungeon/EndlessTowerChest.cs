using Engine;

namespace Game;

/// <summary>The chest of a won floor. It falls from above, and once it lies there any press opens it, or else it opens by itself.</summary>
public sealed class EndlessTowerChest : Component
{
    private const double Patience = 5;
    private const double Glance = 1.2;

    public Animator mAnimator = null!;
    public SceneObject fallEffect = null!;
    public SceneObject openEffect = null!;

    /// <summary>It has landed, and nobody has opened it.</summary>
    public bool canOpen { get; private set; }

    public void Fall()
    {
        canOpen = false;
        fallEffect.SetActive(false);
        openEffect.SetActive(false);
        mAnimator.SetBool("isOpen", false);
        mAnimator.SetBool("fall", true);
        Run(DelayAutoOpen());
    }

    public void Open()
    {
        if (!canOpen)
            return;
        canOpen = false;
        mAnimator.SetBool("isOpen", true);
    }

    /// <summary>Called at the end of the fall.</summary>
    public void onFall()
    {
        fallEffect.SetActive(true);
        canOpen = true;
    }

    /// <summary>Called once the lid is up.</summary>
    public void onOpen()
    {
        openEffect.SetActive(true);
        fallEffect.SetActive(false);
        Run(DelayOpenWinUI());
    }

    protected override void OnFrame()
    {
        var input = Runtime.Single<Input>();
        if (input.WasReleased(MouseButton.Left) || input.Touches is [{ Phase: TouchPhase.Ended }, ..])
            Open();
    }

    private IEnumerator<Wait?> DelayAutoOpen()
    {
        yield return Wait.Seconds(Patience);
        Open();
    }

    private IEnumerator<Wait?> DelayOpenWinUI()
    {
        yield return Wait.Seconds(Glance);
        UIManager.Instance.OpenUIAsync("EndlessTowerFightWinUI");
    }
}
