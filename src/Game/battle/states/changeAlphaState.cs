namespace Game;

/// <summary>Makes the unit see-through for everyone, and no harder to find.</summary>
public class changeAlphaState : VeilState
{
    protected override bool HidesEnemies => false;

    protected override bool OnlyShows => true;
}
