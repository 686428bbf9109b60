/*
 * Runs Lua snippets against the game in an arena, then calls the game's methods from C# to see
 * whether the patches took hold. Patch.replace returns the replaced method, which snippets keep in
 * original to call it themselves; Patch.restore takes a patch back. Further tests cover failing
 * patches, how scripts handle the game's types, and what they can't reach. Each test has its own
 * arena, Lua environment and log mark.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

/// <summary>What functions of a script can do in place of the game's methods.</summary>
public sealed class PatchTests : IDisposable
{
    private readonly Arena arena = new();
    private readonly LuaEnv lua = new();
    private readonly int log = LogBook.Mark();

    public void Dispose()
    {
        // The scripts go first, while the arena they work on still stands.
        lua.Dispose();
        arena.Dispose();
    }

    [Fact]
    public void AFunctionStandsInForAMethodUntilItIsTakenBack()
    {
        Run("""
            original = Patch.replace(UIManager, "GetCountDownTime", function(self, time)
                return "about " .. original(self, time + 60)
            end)
            """);
        // The patch passes 60 + 60 seconds to the original, which makes "2 min" of them, and puts
        // "about " in front.
        Assert.Equal("about 2 min", UIManager.Instance.GetCountDownTime(60));
        Run("""Patch.restore(UIManager, "GetCountDownTime")""");
        Assert.Equal("1 min", UIManager.Instance.GetCountDownTime(60));
    }

    [Fact]
    public void TheShortestMethodIsPatchedForAllWhoCallIt()
    {
        // A property is patched through the name of its getter, and C# code that reads
        // Global.version then gets the patched value.
        Run("""Patch.replace(Global, "get_version", function() return "patched" end)""");
        Assert.Equal("patched", Global.version);
    }

    [Fact]
    public void AnotherGameOfTheSameProcessKeepsItsMethods()
    {
        Run("""Patch.replace(Global, "get_version", function() return "patched" end)""");
        // The new runtime is the current one inside this block. Its empty version shows that a
        // patch belongs to the runtime it was made in, not to the process.
        using (new Runtime())
            Assert.Equal("", Global.version);
    }

    [Fact]
    public void WhoOverridesAPatchedMethodMeetsThePatchInItsBase()
    {
        var unit = arena.Place<HookedUnit>("Unit", ActorType.AT_Self, Vector3.Zero);
        unit.Notes = [];
        // The patch is put on ActorBase, while the call below goes to a HookedUnit. The 77 shows
        // that the patch was met on the way, and the two notes that the unit's own work was still
        // done once and in order.
        Run("""
            original = Patch.replace(ActorBase, "onCastEnd", function(self)
                original(self)
                self.mCurSkillID = 77
            end)
            """);
        unit.onCastEnd();
        Assert.Equal(["Unit ends its cast", "Unit puts its effects away"], unit.Notes);
        Assert.Equal(77, unit.mCurSkillID);
    }

    [Fact]
    public void HitsAreChangedOnTheirWay()
    {
        // The parameter type in "onHit(HitInfo)" picks one of several overloads. The test calls
        // the one with eight arguments, which has to pass through the patched one: 100 / 3 leaves
        // 33, the shield patch adds 1, and the trace reads 34.
        Run("""
            original = Patch.replace(ActorBase, "onHit(HitInfo)", function(self, hit)
                hit.Damage = hit.Damage / 3
                original(self, hit)
            end)
            Patch.replace(ActorBase, "checkSpecialHeroShield", function(self, damage) return damage + 1 end)
            """);
        var unit = arena.Dummy("Unit", ActorType.AT_Enemy, Vector3.Zero);
        unit.onHit(arena.Dummy("Other", ActorType.AT_Self, Vector3.UnitX), 1, false, 100, false, false, 0, false);
        Assert.Contains("Other hits Unit 34", arena.Trace);
    }

    [Fact]
    public void ARoutineIsPatchedByOneThatWaitsAsItDoes()
    {
        // A number given to coroutine.yield waits that many seconds, and no number waits one
        // frame.
        Run("""
            original = Patch.replace(GameUpdate, "UpdatePerSecond", function(self)
                coroutine.yield(2)
                Global.version = "after two seconds"
                coroutine.yield()
                Global.version = "a frame later"
                coroutine.yield(1)
                Global.version = "too late"
            end)
            """);
        // Taken after the patch is in place; the two seconds count from here.
        var root = GameUpdate.Instance;
        arena.Advance(1.9);
        Assert.Equal("", Global.version);
        arena.Advance(0.1);
        Assert.Equal("after two seconds", Global.version);
        arena.Runtime.Advance();
        Assert.Equal("a frame later", Global.version);
        // Stopping by the method's name must also stop the Lua routine that took its place, so the
        // step due a second later never comes.
        root.StopRoutine(nameof(GameUpdate.UpdatePerSecond));
        arena.Advance(2);
        Assert.Equal("a frame later", Global.version);
    }

    /// <summary>
    /// The cases fail in different ways: an error in Lua, a result of the wrong type, an endless
    /// loop, endless recursion, and an error after the original has already run. In each the caller
    /// still gets "1 min" and the log names the method and the reason.
    /// </summary>
    [Theory]
    [InlineData("nothing.at = 1", "line 3: attempt to index a nil value")]
    [InlineData("return {}", "is no String")]
    [InlineData("while true do end", "line 3: It ran too long.")]
    [InlineData("return self:GetCountDownTime(time)", "stack")]
    [InlineData("original(self, time) error('late')", "line 3: late")]
    public void AFailedPatchLeavesTheGameAsItWas(string body, string reason)
    {
        Run($"""
            original = Patch.replace(UIManager, "GetCountDownTime", function(self, time)
            {body} end)
            """);
        Assert.Equal("1 min", UIManager.Instance.GetCountDownTime(60));
        Assert.Contains(LogBook.Since(log), line => line.Contains("The patch of UIManager.GetCountDownTime failed") && line.Contains(reason));
    }

    [Fact]
    public void WhatTheMethodItselfThrowsReachesItsCaller()
    {
        // An exception from the original isn't taken for a failure of the patch: it passes through
        // the Lua function to the C# caller with its type kept.
        Run("""original = Patch.replace(Global, "GetTime", function(text) return original(text) end)""");
        Assert.Throws<FormatException>(static () => Global.GetTime("no number"));
    }

    /// <summary>
    /// Each snippet asserts in Lua, so a failed assert throws out of Run and fails the case. Among
    /// the rules covered: a number set on a text property becomes text, lists count from 1, a
    /// missing key of a map reads as nil, handlers are added and removed through add_ and remove_,
    /// and one call can give several results.
    /// </summary>
    [Theory]
    [InlineData("assert(Vector3(1, 2, 3).Z == 3 and MapType.MT_City == 1 and UGUI_UpdateUI.Mode.Patch1 == 1)")]
    [InlineData("assert(root.Object:Get(GameUpdate) == root and root.Object ~= root)")]
    [InlineData("Global.OfRun.version = 5 assert(Global.version == '5')")]
    [InlineData("UGUI_VIPUI.currentLevelIndex = 5 assert(UGUI_VIPUI.currentLevelIndex == 5)")]
    [InlineData("Global.mLockCameraUIList = { 'a', 'b' } assert(Global.mLockCameraUIList[1] == 'b')")]
    [InlineData("local map = Global.playerCreatedOnWhichServer map[3] = 4 assert(map[3] == 4 and map[5] == nil)")]
    [InlineData("local all = '' for path in each(Global.extraIconPaths) do all = all .. path end assert(#all > 100)")]
    [InlineData("local told function hear(level) told = level end root:add_LevelTold(hear) root.LevelTold(7) root:remove_LevelTold(hear) assert(told == 7 and root.LevelTold == nil)")]
    [InlineData("local ok, message, guild = root:AnalysisInvitationToJoinGuildInfo('7|Owls') assert(ok and message:find('Owls') and guild)")]
    public void ScriptsUseTheGameAsItsOwnCodeDoes(string code) => Run("local root = GameUpdate.Instance " + code);

    /// <summary>Handlers are private, so that no list guards their names.</summary>
    [Fact]
    public void ScriptsFindWhatTheRootHearsThere() => Run("""
        for name in string.gmatch([[
            onStartDungeon onStartOstrevandCursadeBattle onStartHolloksExpulsionBattle onStartVesmarSearchDungeon
            onFinishDungeon onFinishHolloksExpulsionBattle onFinishVesmarSearchDungeon onGetHolloksExpulsionInfo onFGGetGameRewards
            onNotifyModified onNotifyGotRewards onNotifyFeatureOpened onNotifyWhatCanDo onNotifyRelationChanged onSystemPrices
            onGetActivityInfo onGetVesmarSearchTechnologies onGetSpecialEquipmentHandbook onOpenUI ShowTeamUpgradeUI
            ]], "%S+") do
            Patch.replace(GameUpdate, name, function() end)
        end
        """);

    /// <summary>
    /// ThrowsAny leaves the type of exception open, since a missing global, a hidden member and a
    /// blocked library may fail differently. The snippets try file access, reflection through
    /// GetType, the runtime's inner state and Lua's own io, os, load and require.
    /// </summary>
    [Theory]
    [InlineData("DataFolder()")]
    [InlineData("Utils.ReadFile('/etc/hostname')")]
    [InlineData("Utils.GetDocumentPath():GetType().Assembly:GetName()")]
    [InlineData("UIManager.Instance:GetType().Assembly:GetName()")]
    [InlineData("Runtime.Current.singles:Clear()")]
    [InlineData("io.open('/etc/hostname')")]
    [InlineData("os.execute('true')")]
    [InlineData("load('return 1')()")]
    [InlineData("require('x')")]
    public void ScriptsReachNothingOutsideTheGame(string code) =>
        Assert.ThrowsAny<Exception>(() => Run(code));

    /// <summary>
    /// Declares original for every snippet, fresh for each call. The extra line shifts line numbers
    /// in error messages by one.
    /// </summary>
    private void Run(string script) => lua.Run("local original\n" + script, "test");
}
