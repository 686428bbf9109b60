namespace Game;

/// <summary>A stage of the Way of the Tower, which leads back there however it ends.</summary>
public sealed class WayOfTowerErrand : StageErrand
{
    public override bool HasStars => false;

    public override string Home => "WayOfTower";
}
