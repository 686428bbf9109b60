namespace Game;

/// <summary>Nobody finds the unit, unless something reveals it.</summary>
public class invisibleState : VeilState
{
    private static readonly string[] shadows = ["NotifyPanel(Clone)", "plane", "plane1"];

    protected override string invisibleShader => "Toon/Basic Outline Ex";

    protected override string[] notifyPanelList => shadows;

    public override void onInvisible()
    {
        base.onInvisible();
        if (Get<OpposingHermitState>() is null)
            Hide();
    }

    internal void Hide()
    {
        if (Actor is not { } actor)
            return;
        Hold(Held.OutOfReach);
        actor.mIsInvisibleState = true;
    }

    /// <summary>Lets everyone find the unit. How it looks stays.</summary>
    internal void Reveal()
    {
        LetGo();
        Actor?.mIsInvisibleState = false;
    }

    protected override void Undo()
    {
        base.Undo();
        Reveal();
    }
}
