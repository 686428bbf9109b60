namespace Engine;

/// <summary>
/// Is on or off. Of the toggles below a <see cref="ToggleGroup"/> only one is on; the one that it takes over from is
/// told first.
/// </summary>
public sealed class Toggle : Control
{
    private bool isOn;
    private SceneObject? mark;

    /// <summary>Raised with the new value whenever it changes, also when code changes it.</summary>
    public event Action<bool>? Changed;

    public bool IsOn
    {
        get => isOn;
        set => Set(value, isTold: true);
    }

    /// <summary>Shown only while the toggle is on.</summary>
    public SceneObject? Mark
    {
        get => mark;
        set
        {
            mark = value;
            mark?.SetActive(isOn);
        }
    }

    /// <summary>Shown in place of the usual picture while the toggle is on.</summary>
    public Picture? ChosenPicture { get; set; }

    protected override Picture? RestPicture => isOn ? ChosenPicture : null;

    private ToggleGroup? Group => IsAttached ? Object.GetInParents<ToggleGroup>() : null;

    /// <summary>Changes the value, and that of the others in its group, without telling anybody.</summary>
    public void SetSilently(bool value) => Set(value, isTold: false);

    protected override void Click() => Set(!isOn, isTold: true, isByHand: true);

    private void Set(bool value, bool isTold, bool isByHand = false)
    {
        if (isOn == value)
            return;
        var group = Group;
        if (!value && isByHand && group is { AllowsNone: false })
            return;
        isOn = value;
        mark?.SetActive(value);
        ShowState();
        if (value && group is not null)
        {
            foreach (var other in group.Object.GetInChildren<Toggle>(withInactive: true).ToArray())
            {
                if (other != this && other.isOn && other.Group == group)
                    other.Set(false, isTold);
            }
        }

        if (isTold)
            Changed?.Invoke(value);
    }
}
