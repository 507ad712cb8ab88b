/*
 * Starts the inherited round trips at towers and each later name.
 */
namespace Tarvo.Client.Tests.Ways;

public sealed class WaysFromContestsTests(ServerFixture server) : WayTests(server, 16..);
