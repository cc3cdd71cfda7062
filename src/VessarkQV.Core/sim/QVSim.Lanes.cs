/*
 * Works out how far enemies walk along the waypoints and how they shift sideways, in two passes
 * over crowdOrder, which has to run from the largest dist to the smallest. SolveLaneSteps sets
 * speed and forward step; with the crowd rules on, Follow bases each body's step on those already
 * given to the bodies ahead. SolveLanes moves the sideways offset lat: a pull towards latPref,
 * rounds of MakeRoom, then a limit on the whole change. The dist values are only read here; the
 * forward result stays in stepThisTick.
 */
namespace VessarkQV.Core;

/// <summary>Movement from waypoint to waypoint: each enemy has a lane, keeps its distance and makes room for those beside it.</summary>
public sealed partial class QVSim
{
    /// <summary>From the front to the back: how far a body gets depends on those before it.</summary>
    void SolveLaneSteps(double dt)
    {
        // The first loop has to finish before anyone follows, because the sight distance below
        // needs the fastest wish of all.
        double fastest = 0;
        crowdWant.Clear();
        foreach (QVEnemy enemy in crowdOrder)
        {
            double want = TakeWantedSpeed(enemy, dt);
            enemy.stepWasCapped = false;
            crowdWant.Add(want);
            fastest = Math.Max(fastest, want);
        }

        if (Cfg.crowd is not { enabled: true } numbers)
        {
            for (int i = 0; i < crowdOrder.Count; i++)
            {
                crowdOrder[i].spd = crowdWant[i];
                crowdOrder[i].stepThisTick = crowdWant[i] * dt;
            }
            return;
        }
        double reactionTime = numbers.reactionTime > 0 ? numbers.reactionTime : 1e-6, clearance = ClearanceOf(numbers);
        // Beyond this sight a leader cannot slow anyone: even after taking off the full clearance,
        // the gap left takes longer than the reaction time to cross.
        Manners manners = new(clearance + (reactionTime + dt) * fastest, clearance, reactionTime, Math.Min(1, numbers.traction * dt));
        for (int i = 0; i < crowdOrder.Count; i++) Follow(i, crowdWant[i], manners, dt);
    }

    /// <summary>
    /// Needs the final stepThisTick of every body at a smaller place, so places must be solved in
    /// rising order.
    /// </summary>
    void Follow(int place, double want, in Manners manners, double dt)
    {
        QVEnemy enemy = crowdOrder[place];
        double clearanceSq = manners.Clearance * manners.Clearance, speed = want, room = double.PositiveInfinity, leaderStep = 0;
        for (int i = place - 1; i >= 0 && crowdOrder[i].dist - enemy.dist <= manners.Sight; i--)
        {
            QVEnemy leader = crowdOrder[i];
            double aside = enemy.lat - leader.lat, asideSq = aside * aside;
            if (asideSq >= clearanceSq) continue;
            // Clearance is a circle, so a leader to the side needs less room: with clearance 1 and
            // 0.6 aside, 0.8 along the way is enough.
            double behind = leader.dist + leader.stepThisTick - enemy.dist - Math.Sqrt(clearanceSq - asideSq);
            if (behind < room)
            {
                room = behind;
                leaderStep = leader.stepThisTick;
            }
            // The further aside the leader is, the less it brakes. At 0.6 of the clearance its
            // weight is 0.64, so with no room left 0.36 of the wanted speed remains.
            speed = Math.Min(speed, want + (1 - asideSq / clearanceSq) * (Math.Max(behind, 0) / manners.ReactionTime - want));
        }
        // Keeps a queue creeping, but the cap on the step below still has the last word.
        if (room < double.PositiveInfinity) speed = Math.Max(speed, Cfg.crowd!.minSpeedFactor * want);

        double before = enemy.spd;
        enemy.spd = Math.Max(0, before + manners.Grip * (speed - before));
        enemy.stepThisTick = enemy.spd * dt;
        // A body that is already too close may still keep pace.
        double longest = Math.Max(0, room < 0 ? leaderStep : room);
        if (enemy.stepThisTick <= longest) return;
        enemy.stepThisTick = longest;
        enemy.stepWasCapped = true;
        CrowdCapHits++;
        // The step is cut at once, but the remembered speed falls no faster than the grip allows,
        // so it may exceed what was walked.
        enemy.spd = Math.Max(longest / dt, (1 - manners.Grip) * before);
    }

    /// <summary>Enemies drift towards their preferred lanes, but not through each other.</summary>
    void SolveLanes(QVCrowdParams numbers, double dt)
    {
        double fastest = numbers.maxLatSpeed > 0 ? numbers.maxLatSpeed : double.PositiveInfinity;
        // Holds the offsets from before this tick, at the same indices as crowdOrder, so the order
        // must not change until the last loop.
        crowdLat0.Clear();
        foreach (QVEnemy enemy in crowdOrder)
        {
            crowdLat0.Add(enemy.lat);
            double want = Math.Clamp((enemy.latPref - enemy.lat) * numbers.lanePull, -fastest, fastest);
            enemy.latVel += Math.Min(1, numbers.traction * dt) * (want - enemy.latVel);
            enemy.lat += enemy.latVel * dt;
        }

        for (int i = 0; i < numbers.contactIterations; i++)
        {
            MakeRoom(2 * numbers.bodyRadius, numbers.contactStiffness);
            // Pushes can carry a body over the edge; clamping after each round lets the next one
            // push its neighbours away from where it really is.
            foreach (QVEnemy enemy in crowdOrder) enemy.lat = Math.Clamp(enemy.lat, -numbers.maxOffset, numbers.maxOffset);
        }

        for (int i = 0; i < crowdOrder.Count; i++)
        {
            QVEnemy enemy = crowdOrder[i];
            double lat = Math.Clamp(enemy.lat, -numbers.maxOffset, numbers.maxOffset);
            // Pull and pushes together obey the speed limit: at 2 per second and a dt of 0.05 a
            // body shifts 0.1 at most.
            double change = Math.Clamp(lat - crowdLat0[i], -fastest * dt, fastest * dt);
            enemy.lat = crowdLat0[i] + change;
            // Taken from the real movement, so a body that is held back does not save up speed.
            // Needs a dt above 0.
            enemy.latVel = change / dt;
            WriteDisplayOffset(enemy);
        }
    }

    /// <summary>Pushes overlapping enemies apart, sideways.</summary>
    void MakeRoom(double contact, double stiffness)
    {
        for (int j = 0; j < crowdOrder.Count; j++)
        {
            QVEnemy a = crowdOrder[j];
            // The falling order lets the search stop at the first body too far behind, and keeps
            // the root below from going negative.
            for (int k = j + 1; k < crowdOrder.Count && a.dist - crowdOrder[k].dist < contact; k++)
            {
                QVEnemy b = crowdOrder[k];
                double along = a.dist - b.dist, aside = Math.Abs(a.lat - b.lat);
                double overlap = Math.Sqrt(contact * contact - along * along) - aside;
                if (overlap <= 0) continue;
                // Each takes half: with contact 1, 0.6 along and 0.2 aside, 0.6 is missing, so at
                // stiffness 1 both move 0.3.
                double push = overlap * 0.5 * stiffness * SideOf(a, b);
                a.lat += push;
                b.lat -= push;
            }
        }
    }

    /// <summary>1 when the first one gives way to the right, -1 to the left. In the same lane their wishes decide.</summary>
    static int SideOf(QVEnemy a, QVEnemy b)
    {
        double aside = a.lat - b.lat;
        if (Math.Abs(aside) < 1e-9) aside = a.latPref - b.latPref;
        // The id settles a full tie; a sign of 0 would leave the two stuck together.
        return aside != 0 ? Math.Sign(aside) : a.spawnId < b.spawnId ? 1 : -1;
    }
}
