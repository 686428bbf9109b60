using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>The city's screen by itself, of a player at level 20, without a map and a server.</summary>
internal sealed class CityScreen : GameStage
{
    public CityScreen(params string[] windows)
    {
        AddTestWindows(windows);
        Global.player = new Player { Name = "Ann", Level = 20, BattlePoint = 1000 };
        Global.features = [GameFeature.GF_Ranking];
        Global.MainUILoadUIType = LoadUIType.LT_3D;
        SceneManager.Instance.mMapType = MapType.MT_City;
        Open<UGUI_MainUI>("MainUI");
    }

    public static Player Player => Global.player!;

    public UGUI_MainUI Main => UIManager.Instance.getUI<UGUI_MainUI>("MainUI") ?? throw new InvalidOperationException("The city's screen is closed.");

    /// <summary>A part of the screen by its name.</summary>
    public SceneObject Find(string name) => Main.Object.GetInChildren<Rect>(withInactive: true).First(r => r.Object.Name == name).Object;

    /// <summary>Presses a button by its name or the operation that it calls, also one that is hidden.</summary>
    public void Press(string button)
    {
        if (Operations.Has(typeof(UGUI_MainUI), button))
            Operations.Call(Main, button, button == nameof(Main.onClickHero) ? 1 : null);
        else
            Main.OnGetClickBtnMsg(new SceneObject(button));
    }
}
