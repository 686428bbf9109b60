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
        if (Actor is { } actor && Get<OpposingHermitState>() is null)
            (actor.mCanAttach, actor.mIsInvisibleState) = (false, true);
    }

    protected override void Undo()
    {
        base.Undo();
        if (Actor is { } actor)
            (actor.mCanAttach, actor.mIsInvisibleState) = (true, false);
    }
}
