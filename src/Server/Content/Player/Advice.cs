namespace Tarvo.Server.Content;

/// <summary>A page of advice: its sentence, and the diagram that shows it ('Things' in the painter's README has the words).</summary>
sealed record Advice(string Text, string Diagram);
