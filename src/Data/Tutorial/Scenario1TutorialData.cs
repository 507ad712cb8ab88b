/*
 * Adds no members; its type tells it apart from other scenarios.
 */
namespace Tarvo.Data;

public sealed class Scenario1TutorialData : ScenarioTutorialData;
