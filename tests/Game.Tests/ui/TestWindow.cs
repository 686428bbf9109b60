using Engine;

namespace Game.Tests;

/// <summary>A window that notes what happens to it and does what a test tells it.</summary>
internal sealed class TestWindow : UGUI_UIBase, IPvPLobby, IVesmarSearch, IEquipRecycle
{
    /// <summary>What happened to all windows of the run, in order.</summary>
    public static List<string> Story => Runtime.Current.Single<Notes>().Lines;

    /// <summary>What a window does when it opens, by its name.</summary>
    public static Dictionary<string, Action> WhenOpened => Runtime.Current.Single<Notes>().WhenOpened;

    public override void OpenWindow()
    {
        base.OpenWindow();
        Note("opens");
        WhileOpen.Add(() => Note("ends"));
        WhenOpened.GetValueOrDefault(Object.Name)?.Invoke();
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        Note("closes");
    }

    public override void ActiveWhenOpen() => Note("asked again");

    public override void OnReconnected() => Note("reconnected");

    public override void OnLogout() => Note("signed out");

    public void setFightHero(List<int> heroesIdxList, List<int> heroesLevelList) =>
        Note($"gets {string.Join(',', heroesIdxList)} of levels {string.Join(',', heroesLevelList)}");

    public void SingleLineCreatTeam(List<int> heroesIdxList) => Note($"gets {string.Join(',', heroesIdxList)}");

    public void updateSelectHero(int cardIndex) => Note($"gets {cardIndex}");

    public void SetMask(bool bValue) => Note(bValue ? "darkens" : "lights up");

    public void SetHero(int cardID) => Note($"gets hero {cardID}");

    private void Note(string what) => Story.Add($"{Object.Name} {what}");

    private sealed class Notes
    {
        public readonly List<string> Lines = [];
        public readonly Dictionary<string, Action> WhenOpened = [];
    }
}
