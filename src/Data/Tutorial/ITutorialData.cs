namespace Tarvo.Data;

/// <summary>A part of a tutorial file. If the file leaves it out, it equals a new object of its type.</summary>
public interface ITutorialData;
