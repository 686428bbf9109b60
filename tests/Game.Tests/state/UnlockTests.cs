/*
 * Checks two kinds of remembered state: which systems count as newly opened at a level, and which
 * relations are kept for a player. The first is set up from a list of opening levels and an entry
 * level. The second lives in a text file named after Global.GuideKey, so changing the key changes
 * whose relations are read.
 */
using ClientCore;
using static ClientCore.SystemOnOffManager;

namespace Game.Tests;

public sealed class UnlockTests : IDisposable
{
    private readonly SessionStage game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(19, "SOFT_Guild", false)]
    [InlineData(20, "SOFT_Guild", true)]
    [InlineData(30, "SOFT_Arena", false)]
    [InlineData(24, "SOFT_Mine", false)]
    [InlineData(25, "SOFT_Mine", true)]
    [InlineData(99, "SOFT_Rank", false)]
    [InlineData(99, "anything", false)]
    public void WhatOpensAfterTheSignInIsNew(int level, string system, bool isNew)
    {
        var systems = SystemsOnOff.Instance;
        systems.OnGetInfos([Opens(ESystemOnOffType.SOFT_Arena, 15), Opens(ESystemOnOffType.SOFT_Guild, 20), Opens(ESystemOnOffType.SOFT_Mine, 25)], [], []);
        systems.SetEntryLevel(20);
        // A lower entry level follows the first, and Arena, which opens at 15, must still not
        // count as new at level 30.
        systems.SetEntryLevel(1);
        Assert.Equal(isNew, systems.CheckNewSystemOpen(level, system));
        Assert.Equal(0, systems.GetSystemOpenLevel(ESystemOnOffType.SOFT_Rank));
    }

    [Fact]
    public void FatesWaitForTheirPlayerAndForNobodyElse()
    {
        var fates = RelationActiveManager.Instance;
        game.Join();
        Global.GuideKey = "ann";
        game.Receive(new S2C_NotifyRelationChanged { RelationNames = ["Old Friends", "Rivals"] });
        Assert.Equal("Old Friends|Rivals", File.ReadAllText(Utils.GetDocumentPath() + "ann_RelationsActive.txt"));

        Global.GuideKey = "bob";
        Assert.False(fates.IsHave("Rivals"));
        Global.GuideKey = "ann";
        fates.RemoveRelation("Rivals");
        fates.SaveToFile();
        // Adds stray carriage returns and empty entries, which loading must tolerate. Twins exists
        // only in the file, so finding it after the key has changed away and back proves that the
        // file was read again.
        File.AppendAllText(Utils.GetDocumentPath() + "ann_RelationsActive.txt", "\r||Twins\r|");
        Global.GuideKey = "";
        Assert.False(fates.IsHave("Old Friends"));
        Global.GuideKey = "ann";
        Assert.Equal((true, false, true), (fates.IsHave("Old Friends"), fates.IsHave("Rivals"), fates.IsHave("Twins")));
    }

    private static SOnOffInfo Opens(ESystemOnOffType type, int level) => new() { TypeID = type, OpenLevel = level };
}
