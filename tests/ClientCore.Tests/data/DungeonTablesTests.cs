/*
 * Loads dungeon, map and rune tables into fresh sets, so no shared tables are needed. The tests
 * query both present and missing IDs, and drive the stepwise rune loader by hand through its
 * enumerator.
 */
using System.Collections;

namespace ClientCore.Tests;

public class DungeonTablesTests
{
    [Fact]
    public void DungeonsAndTheirChapters()
    {
        DungeonSet dungeons = new();
        // Each pair is a column number and its value. The second row for 1001 replaces the first,
        // so "gate" wins over "old".
        dungeons.loadConfig(TestTables.Of(
            [(0, 1001), (1, 0), (2, 6), (3, 1), (4, "old")],
            [(0, 1001), (1, 0), (2, 6), (3, 1), (4, "gate"), (20, 7), (24, "12"), (28, 9)],
            [(0, 2001), (1, 1), (3, 3)],
            [(0, 2002), (1, 1), (3, 3)],
            [(0, 2003), (1, 1), (3, 4)]));

        var gate = dungeons.getDungeon(1001);
        Assert.Equal(("gate", Dungeon.GameType.GT_Siege, 7, "12", 9),
            (gate.Name, gate.DungeonGameType, gate.PvPSeasonPoint, gate.SceneUrl, gate.PosY));
        // A missing dungeon gives a placeholder with ID -1 instead of null, whereas a type without
        // dungeons gives null below. Groups are listed once per dungeon, hence 3, 3, 4.
        Assert.Equal((-1, Dungeon.Type.T_Normal), (dungeons.getDungeon(5).ID, dungeons.getDungeon(5).DungeonType));
        Assert.Equal([3, 3, 4], dungeons.getDungeonGroupByType(Dungeon.Type.T_Hero));
        Assert.Null(dungeons.getDungeonGroupByType(Dungeon.Type.T_Guild));
        Assert.Equal((2, 0), (dungeons.GetNormalDungeonGroupNum(), new DungeonSet().GetNormalDungeonGroupNum()));
    }

    [Fact]
    public void AMapWithoutCellsHasTheUsualMusic()
    {
        MapSet maps = new();
        // Music and sky fall back to defaults only for a map that has a row; a missing map has
        // empty music.
        maps.loadConfig("id\n12\n");
        Assert.Equal(("B1002", "Cloud01"), (maps.getMap(12).MapMusic, maps.getMap(12).SkyBox));
        Assert.Equal((-1, ""), (maps.getMap(13).ID, maps.getMap(13).MapMusic));
    }

    [Fact]
    public void ALongRuneTableLoadsInSteps()
    {
        RuneSet runes = new();
        string? loaded = null;
        var txt = "id\n" + string.Concat(Enumerable.Range(1, 2500).Select(id => $"{id}\t6\n"));
        var steps = runes.loadConfigAsync(txt, "rune", path => loaded = path);

        // The callback must stay silent through three steps and fire in the fourth call, which
        // ends the enumeration.
        for (var step = 0; step < 3; step++)
            Assert.True(steps.MoveNext());
        Assert.Null(loaded);
        Assert.False(steps.MoveNext());
        Assert.Equal(("rune", 2500, Rune.RuneType.RT_Rebirth), (loaded, runes.RuneDic.Count, runes.RuneDic[2500].Type));
    }
}
