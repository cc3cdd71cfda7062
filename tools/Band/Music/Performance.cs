namespace Band;

/// <summary>Puts the players of a piece into a hall.</summary>
static class Performance
{
    /// <param name="loops">The piece closes in itself; it then comes twice.</param>
    public static Stereo Play(Score score, bool loops)
    {
        int round = Wave.Samples(score.Seconds), length = round + Wave.Samples(score.Lead + score.Tail);
        // What comes straight to the listener, and what goes into the hall.
        Stereo near = new(length), sent = new(length);
        foreach (Part part in score.Parts)
        {
            Stereo own = new Player(score, part, length).Play();
            float level = Wave.Gain(part.Level - 20 - Loudness.Of(own));
            near.Add(own, level * (1 - 0.55f * part.Far));
            sent.Add(own, level * (0.35f + 0.65f * part.Far));
        }
        if (loops)
        {
            near = near.TwoRounds(round);
            sent = sent.TwoRounds(round);
        }
        Hall.Answer(near, sent, score.HallSeconds, score.HallShare);
        return near;
    }
}
