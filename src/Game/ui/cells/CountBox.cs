using Engine;

namespace Game;

/// <summary>A chest for so much of something. It tells what is in it while it is held, and is claimed when it is let go.</summary>
public abstract class CountBox : Component, IPress
{
    protected const int Claimed = 0;

    private const int Claimable = 1;

    public Image mBoxImage = null!;

    /// <summary>Not reached yet, to be claimed, empty.</summary>
    public Picture[] mBoxSprites = null!;

    /// <summary>As the server has it: 1 can be claimed, 0 was claimed, any other is not reached yet.</summary>
    public int mStatus { get; protected set; }

    private bool isHeld;

    public void OnPointerDown(Pointer pointer)
    {
        if (mStatus == Claimed)
            return;
        isHeld = true;
        showPage();
    }

    public void OnPointerUp(Pointer pointer)
    {
        var wasHeld = isHeld;
        LetGo();
        if (wasHeld && mStatus == Claimable)
            Claim();
    }

    public void OnPointerCancel(Pointer pointer) => LetGo();

    protected override void OnDisable() => LetGo();

    protected abstract void showPage();

    protected abstract void HidePage();

    protected abstract void Claim();

    protected void ShowStatus(int status)
    {
        mStatus = status;
        mBoxImage.ShowOneOf(mBoxSprites, status switch { Claimable => 1, Claimed => 2, _ => 0 }, isNativeSize: true);
    }

    private void LetGo()
    {
        if (!isHeld)
            return;
        isHeld = false;
        HidePage();
    }
}
