using ClientCore;

namespace Game;

/// <summary>Where a button of the city leads, or of a window that leads on from there.</summary>
/// <param name="Name">The button's name, or the operation that it calls.</param>
/// <param name="Window">The window to open; none where <see cref="Feature"/> or <see cref="Prepare"/> does it all.</param>
internal sealed record CityWay(string Name, string? Window = null, CityAfter After = CityAfter.Stays)
{
    /// <summary>The button, where <see cref="Name"/> is an operation.</summary>
    public string? Button { get; init; }

    /// <summary>A feature that is reached in the same way from anywhere in the game, and has its own gate.</summary>
    public string? Feature { get; init; }

    public FeatureGate? Gate { get; init; }

    /// <summary>The window that has the button. The way back leads there.</summary>
    public string From { get; init; } = "MainUI";

    /// <summary>What the server says can be done there, where the button shows it.</summary>
    public WhatCanDoType Dot { get; init; }

    /// <summary>The server says that something can be done there.</summary>
    public bool IsWaiting => ((WhatCanDoType)Global.mWCDType & Dot) != 0 && Gate is not { IsOpen: false };

    /// <summary>The window that opens with the server's answer to what <see cref="Prepare"/> asks.</summary>
    public string? Answer { get; init; }

    /// <summary>False while the window isn't built; players don't see such a button.</summary>
    public bool IsThere => (Window ?? Answer) is not { } window || UIManager.Instance.IsBuilt(window);

    /// <summary>The level that the player needs, to be shown before they press.</summary>
    public int OpenLevel => (Gate ?? (Feature is null ? null : UGUI_Utility.GateOf(Feature)))?.Level ?? 0;

    /// <summary>Done before the window is asked for.</summary>
    public Action? Prepare { get; init; }

    /// <summary>What the window is opened with.</summary>
    public Func<WindowArguments>? With { get; init; }

    /// <summary>The step of a tutorial that the press completes even where the gate refuses.</summary>
    public string? FirstStep { get; init; }

    /// <summary>The steps of tutorials that go on when the window was asked for.</summary>
    public string[] NextSteps { get; init; } = [];

    public void Take(WindowArguments? arguments = null)
    {
        if (FirstStep is not null)
            GuideStepBase.TryComplete(FirstStep);
        if (Gate?.LetPass() == false || (Window is not null && !UIManager.Instance.LetPass(Window)))
            return;
        Prepare?.Invoke();
        if (Feature is not null)
            UGUI_Utility.GotoDungeonByName(Feature, BulidNameType.none, true, from: From);
        if (Window is null)
            return;
        UIManager.Instance.OpenAnew(Window, After == CityAfter.Stays ? null : (name, _) => Leave(name), arguments ?? With?.Invoke(), From);
        GuideStepBase.TryComplete(NextSteps);
    }

    private void Leave(string window)
    {
        UIManager.Instance.CloseUI(From);
        if (After != CityAfter.Closes)
            UGUI_MainUI.CloseSubWindows(window);
    }
}
