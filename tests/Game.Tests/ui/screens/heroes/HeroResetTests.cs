/*
 * Puts a hero into a UGUI_HeroReset place built from a small text layout, and checks that
 * cancelling does nothing while the effect is on and empties the place once it is off.
 */
namespace Game.Tests;

public sealed class HeroResetTests : IDisposable
{
    private readonly GameStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void AHeroCanBeTakenOutUntilSomethingIsDoneWithThem()
    {
        // Each bind name ties a node to the member read below. Mask, cancel and shine start
        // inactive, so finding one active later shows that the code under test switched it on.
        stage.Add("BagUI", """
            window BagUI
              TestWindow
              box place
                UGUI_HeroReset
                button add bind=addButton
                image head bind=Icon
                box mask active=no bind=heroMask
                box cancel active=no bind=cancelBtn
                box shine active=no bind=effect
            """);
        var place = stage.Open<TestWindow>("BagUI").Object.Find("place")!.Get<UGUI_HeroReset>()!;
        place.ShowHero(TestTables.Hero);
        Assert.StartsWith("HeadIcon/", place.Icon.OverridePicture!.Path);
        Assert.Equal((false, true), (place.addButton.Object.IsActive, place.cancelBtn.IsActive));
        place.setEffect(true);
        place.ClickCancelBtn();
        Assert.True(place.heroMask.IsActive);
        place.setEffect(false);
        place.ClickCancelBtn();
        Assert.Equal((true, false), (place.addButton.Object.IsActive, place.heroMask.IsActive));
    }
}
