namespace Mirel.Engine;

/// <summary>
/// One line as laid out. The characters are places in the text as shown, without tags; the last one counts a line
/// break or spaces at the end, so that the lines together hold every character. An empty line ends before it starts.
/// </summary>
public readonly record struct TextLine(int FirstCharacter, int LastCharacter, float Width, float Top, float Height)
{
    public int CharacterCount => LastCharacter - FirstCharacter + 1;
}
