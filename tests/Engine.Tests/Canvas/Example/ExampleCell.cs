/*
 * Fills one recycled row from a letter and keeps that letter, so that the window can tell which
 * one the row stands for.
 */
namespace Engine.Tests.Example;

/// <summary>One row of the example window.</summary>
internal sealed class ExampleCell : Component
{
    private Label sender = null!;
    private Label subject = null!;
    private Image seal = null!;
    private SceneObject chosen = null!;

    public Letter? Letter { get; private set; }

    public void Show(Letter letter, bool isChosen)
    {
        Letter = letter;
        sender.Text = letter.Sender;
        subject.Text = letter.Subject;
        // Null leaves a new letter's seal without a look.
        seal.Look = letter.IsNew ? null : Looks.Grey;
        chosen.SetActive(isChosen);
    }
}
