using Tarvo.Interface;

namespace Tarvo.View.Scenario;

/// <summary>A line of the log and the height of its text.</summary>
public sealed record LogLine(StorySceneLogMaster Entry, float ScrollSize) : IScrollSize;
