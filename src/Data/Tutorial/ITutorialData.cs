namespace Tarvo.Data;

/// <summary>One part of a tutorial file. It equals a new one of its type when the file left it out.</summary>
public interface ITutorialData;
