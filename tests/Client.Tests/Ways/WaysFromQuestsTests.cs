/*
 * Starts the inherited round trips at map and each later name.
 */
namespace Tarvo.Client.Tests.Ways;

public sealed class WaysFromQuestsTests(ServerFixture server) : WayTests(server, 14..);
