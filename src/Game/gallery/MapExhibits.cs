/*
 * Lists a map exhibit for each file of the map package that starts with "map", and opens it
 * through a coroutine on GameUpdate. Load finishes the settings, starts the map, waits for its
 * camera and only then gives the player cards and places the team. That order matters, because the
 * heroes are looked up in the card table.
 */
using System.Globalization;
using ClientCore;
using Engine;

namespace Game;

/// <summary>All maps as the player comes to them, without a battle.</summary>
public sealed class MapExhibits : IExhibits
{
    private static readonly string[] team = ["heroes/WindRunner", "heroes/Axe", "heroes/CrystalMaiden"];

    public IEnumerable<Exhibit> List(GalleryContent content) => content.List("map", "map")
        .Select(number => new Exhibit("map", "map" + number, () => Show(content.Folder, int.Parse(number, CultureInfo.InvariantCulture))));

    private static void Show(string folder, int map)
    {
        GameContent.Open(folder);
        GameUpdate.Instance.Run(Load(map));
    }

    /// <summary>Goes to a map and lets three heroes stand there.</summary>
    internal static IEnumerator<Wait?> Load(int map)
    {
        var settings = Global.loadSettings();
        while (!Global.settingsLoaded && settings.MoveNext())
            yield return settings.Current;
        SceneManager.Instance.OnRealStartLoadMap(map, MapType.MT_Story);
        yield return Wait.Until(static () => SceneManager.Instance.mGameCamera is not null);
        var heroes = team.Select(static model => CardTemplateSet.Instance.Cards.Values.First(c => c.ModelUrl == model)).ToList();
        // Index equals the position in the list, which the slots below use as CardIndex. The three
        // heroes get levels 12, 13, 14 and stars 1, 2, 3.
        ClientData.CardsData.Cards.AddRange(heroes.Select(static (hero, i) => new Card { Index = i, ID = hero.ID, Level = 12 + i, Star = i + 1 }));
        UGUI_FormationMainUI.mInfos = [.. heroes.Select(static (_, i) => new Player.MainTeamSlotInfo { SlotIndex = i, CardIndex = i })];
        Runtime.Current.Roots.Find("MainCityActor")?.Get<MainCityModels>()?.onGetMainTeam(UGUI_FormationMainUI.mInfos, 0, 1);
    }
}
