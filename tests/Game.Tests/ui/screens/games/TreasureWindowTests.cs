/*
 * Plays the treasure hunt: one draw, a purchase in the shop and a look into the last chest. The
 * base class opens the window on a day when the game runs. Rewards are compared by their text,
 * between the cell under the light and the prompt.
 */
using Engine;

namespace Game.Tests;

/// <summary>The treasure hunt, against the world.</summary>
public sealed class TreasureWindowTests() : FairWindowTests<World.TreasureHunt>("WinTreasureUI")
{
    [Fact]
    public void TheLightStopsWhereSomethingWasFoundAndTheShopTakesGems()
    {
        game.UntilText("0/60");
        game.Click("once");
        game.Until(() => Window.mSelectObject.IsActive);
        // The button stays off while the light is on its way, so no second draw can start.
        Assert.False(Window.mButtons[0].IsInteractable);
        game.UntilOpen("GetRewardPromptBoxUI");
        // The light has no index to read, so its cell is found by an equal position. Single also
        // fails if two cells share it.
        var cell = Window.mRewards.Single(static cell => cell.Object.LocalPosition == Window.mSelectObject.LocalPosition);
        var prompt = UIManager.Instance.getUI<UGUI_GetRewardPromptBoxUI>("GetRewardPromptBoxUI")!;
        Assert.Contains($"{cell.MyReward}", prompt.Object.GetInChildren<UGUI_BaseRewardTipsGrid>().Select(static shown => $"{shown.MyReward}"));
        game.Click("OK-Button");
        game.UntilText("1/60");

        Tell("grant 8,5,30070,9");
        game.Click("shop");
        game.Click("buy");
        game.UntilText("Do you want to spend 3 Crystal Gems to buy?");
        game.Click("okBtn");
        game.UntilOpen("GetRewardPromptBoxUI");
    }

    [Fact]
    public void WhatTheLastChestHoldsIsSeenWhole()
    {
        game.UntilText("0/60");
        game.Runtime.Advance(0.5);
        var chest = Window.Object.GetInChildren<UGUI_SlotMachineBoxElement>().Last();
        var place = chest.Get<Rect>()!;
        var middle = place.PointToCanvas(place.Area.Center);
        game.Press(middle.X, middle.Y);
        var tip = chest.mRewardShowPage.Get<Rect>()!;
        Assert.True(tip.Object.IsActive);
        // The right edge of the tip must lie between the pressed point and the edge of the canvas,
        // half its width from the centre.
        Assert.InRange(tip.PointToCanvas(new(tip.Area.Right, 0)).X, middle.X, Screen.CanvasWidth / 2);
        game.Release(middle.X, middle.Y);
        Assert.False(tip.Object.IsActive);
    }

    private static UGUI_WinTreasureUI Window => UIManager.Instance.getUI<UGUI_WinTreasureUI>("WinTreasureUI")!;
}
