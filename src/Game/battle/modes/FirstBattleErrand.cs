namespace Game;

/// <summary>The scripted battle with which a new player begins.</summary>
public sealed class FirstBattleErrand : Errand
{
    public override MapType Map => MapType.MT_Guide;

    public override MapType Screen => MapType.MT_Guide;

    public override bool HasConditions => false;

    /// <summary>Its lessons are given up with it, so the player is asked.</summary>
    public override void GiveUp() => GuideUI.Instance?.SkipGuide();
}
