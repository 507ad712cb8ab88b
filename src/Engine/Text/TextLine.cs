namespace Mirel.Engine;

/// <summary>
/// One line of a layout. The characters are indices into the text without tags. The last one includes a line break or spaces at the end, so
/// that the lines together contain every character. An empty line ends before it starts.
/// </summary>
public readonly record struct TextLine(int FirstCharacter, int LastCharacter, float Width, float Top, float Height)
{
    public int CharacterCount => LastCharacter - FirstCharacter + 1;
}
