namespace Game;

/// <summary>Lies over the rankings and tells more of a row.</summary>
public sealed class RankingDetailsPage : UGUI_OpenAndCloseAnimationWindow
{
    public void Open() => Appear();
}
